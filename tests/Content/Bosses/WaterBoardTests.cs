namespace Torvik.Content.Bosses.Tests;

public sealed class WaterBoardTests() : BossTests("cistern", "camp_water_board");
