namespace Torvik.Content.Bosses.Tests;

public sealed class LandladyTests() : BossTests("penthouse", "camp_landlady");
