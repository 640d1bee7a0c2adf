namespace Bench.Play;

/// <summary>Measures the cost of the interface, and which part of a whole frame that is. Needs a screen.</summary>
internal sealed class HudFrame : Section
{
    public override void Run(Game game)
    {
        using var played = new PlayedGame(game);
        var whole = Measure("a whole frame", played.RunFrame);
        Display.Current.World.Lock(this);
        var hud = Measure("the same without the world", played.RunFrame);
        played.Remove(played.Canvas);
        var empty = Measure("the same without the interface too", played.RunFrame);
        Print("the interface", $"{hud - empty:0.00} ms, {(hud - empty) / whole:0.00} of a whole frame");
    }
}
