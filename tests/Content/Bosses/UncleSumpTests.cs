namespace Torvik.Content.Bosses.Tests;

public sealed class UncleSumpTests() : BossTests("drains", "camp_sump");
