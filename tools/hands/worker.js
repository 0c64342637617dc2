const { tryLevel } = await import(process.argv[2]);

process.on('message', async (level) => {
  const findings = await tryLevel(level).catch((fault) => ({ level, fault: String(fault) }));
  process.send(findings);
});
