const { tryLevel } = await import(process.argv[2]);
process.on('message', async (level) => process.send(await tryLevel(level)));
