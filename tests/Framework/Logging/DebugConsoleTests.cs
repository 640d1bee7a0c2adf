/*
 * Messages shown before a DebugConsole exists wait in order and are written, one per line, when it
 * starts, in place of the label's earlier text.
 */
namespace Velmora.Tests;

public sealed class DebugConsoleTests
{
    [Fact]
    public void MessagesWaitForAConsole()
    {
        using var game = new TestGame();
        DebugConsole.ShowMessage("tea");
        DebugConsole.ShowMessage("hens");
        var label = new Label { Text = "empty" };
        game.Add(new GameObject("Console") { label, new DebugConsole() });
        game.Step();
        DebugConsole.ShowMessage("rent");

        Assert.Equal("tea\nhens\nrent\n", label.Text);
    }
}
