namespace Torvik.Content.Bosses.Tests;

public sealed class TitheTests() : BossTests("counting_house", "camp_tithe");
