namespace Torvik.Content.Bosses.Tests;

public sealed class UbboTests() : BossTests("old_crown", "camp_ubbo");
