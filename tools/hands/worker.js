const { tryLevel } = await import(process.argv[2]);

process.on('message', async (level) => {
  try {
    process.send(await tryLevel(level));
  } catch (fault) {
    console.error(`${level} can't be played:`, fault);
    process.exit(1);
  }
});
