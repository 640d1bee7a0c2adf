/*
 * Checks that damage numbers shown over one spot at the same moment are spread far enough apart to
 * be read singly.
 */
using Torvik.Combat;
using Torvik.Content.Guidance.Tests;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Content.Hud.Tests;

public sealed class FloatingTextTests
{
    [Fact]
    public void NumbersOfOneMomentAreNotReadAsOne()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        for (var i = 0; i < 4; i++)
            new DamageText("-58", Color.White, 1).Show(PlayerFacade.Instance!.Transform);
        game.RunFor(.25f);

        var places = FloatingTextsRoot
            .Instance!.PoolTransform.GetAllInChildren<Label>()
            .Where(static label => label.Text == "-58")
            .Select(static label => label.Rect.Middle)
            .ToList();

        Assert.Equal(4, places.Count);
        for (var i = 0; i < places.Count; i++)
        for (var j = 0; j < i; j++)
        {
            var apart = Vector2.Abs(places[i] - places[j]);
            // Distance on one axis is enough: numbers 10 apart sideways pass if they are 30 apart
            // in height.
            Assert.True(apart.X > 55 || apart.Y > 26, $"{apart}");
        }
    }
}
