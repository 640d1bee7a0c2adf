/*
 * Applies the inherited boss tests to "camp_tangle" in the "records" cave.
 */
namespace Torvik.Content.Bosses.Tests;

public sealed class MissTangleTests() : BossTests("records", "camp_tangle");
