namespace Torvik.Content.Bosses.Tests;

public sealed class RimeTests() : BossTests("cold_floor", "camp_rime");
