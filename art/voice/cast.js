// Who speaks the phrases of a board, and how.

/** A woman `xiaoxiao`, an older one `xiaobei`, a girl `xiaoyi`; a young man `yunxi`, a deep voice `yunjian`, a boy `yunxia`. */
export const cast = {
  Level_70: 'xiaobei',
  Level_71: 'yunjian',
  Level_75: 'xiaoyi',
  Level_76: 'xiaoxiao',
  Level_79: 'yunxi',
  Level_81: 'yunxia',
  questions: 'xiaoxiao',
  Level_82: 'xiaobei',
  Level_83: 'yunjian',
  Level_86: 'yunxi',
  Level_87: 'xiaobei',
};

/** Of those who would speak much slower or faster than the others. */
export const speeds = { Level_82: 1.2, Level_86: 0.87 };

/** Where the usual reading is wrong: mostly light syllables. */
export const readings = {
  干嘛: '干[gan4]嘛[ma2]',
  锅里: '锅里[li0]',
  裤子里: '裤子[zi0]里[li0]',
  看看: '看看[kan0]',
  多少: '多少[shao0]',
  我只: '我只[zhi3]',
  时候: '时候[hou0]',
  个: '个[ge0]',
  120: '一百二十',
  66: '六六',
  值得: '值得[de0]',
  出去: '出去[qu0]',
  背媳妇: '背[bei1]媳妇[fu0]',
  一场空: '一场[chang2]空',
  眼睛: '眼睛[jing0]',
  看得见: '看得[de0]见',
  听得清楚: '听得[de0]清楚[chu0]',
  肚子里: '肚子[zi0]里[li0]',
  嘞: '嘞[lei0]',
  戗: '戗[qiang4]',
  热乎: '热乎[hu0]',
  包子: '包子[zi0]',
  烧饼: '烧饼[bing0]',
  剪子: '剪子[zi0]',
  栗子: '栗子[zi0]',
  种的: '种[zhong4]的',
  尝尝: '尝尝[chang0]',
  芝麻: '芝麻[ma0]',
  打水: '打[da3]水',
  耗子: '耗子[zi0]',
  当家: '当[dang4]家',
  能当饭: '能当[dang4]饭',
  我数一: '我数[shu3]一[yi1]',
  外甥: '外甥[sheng0]',
  灯笼: '灯笼[long0]',
};
