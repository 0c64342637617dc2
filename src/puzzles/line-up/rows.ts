export interface Row {
  /** The one that is wanted. */
  answer: string;
  /** Those that look nearly like it. */
  mistake: readonly string[];
}

/** By their levels: the wanted character comes first, then its twins. */
export const rows: readonly Row[] = `
王玉 又叉 干千 免兔 二三一 天夫 住往 贝见 辛幸 末未耒
闰闺 睛晴 侯候 待侍 子孑孓 舂春 弛驰 戍戌 茵菌 已己巳
垚壵 坏环 洒酒 姬姫 杆枉秆 采釆 人入 凉谅 士土 赢羸嬴
币帀 汆氽 茶荼 妹妺 冑胄`
  .trim()
  .split(/\s+/)
  .map(([answer, ...mistake]) => ({ answer, mistake }));
