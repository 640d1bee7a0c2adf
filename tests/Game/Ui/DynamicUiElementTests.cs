/*
 * Checks that a marker clamped to the screen edge points to the side on which its target lies.
 */
namespace Torvik.Ui.Tests;

public sealed class DynamicUiElementTests
{
    [Theory]
    [InlineData(50, 10, .95f)]
    [InlineData(50, -10, .95f)]
    [InlineData(-50, 10, .05f)]
    [InlineData(-50, -10, .05f)]
    public void WhatCannotBeSeenIsMarkedOnTheSideToTurnTo(float x, float z, float edge)
    {
        using var game = new TestGame();
        game.Add(new GameObject("Camera") { new Camera() });
        var marker = new DynamicUiElement { ClampToScreenEdge = true };
        game.Add(
            new GameObject("Screen")
            {
                new Canvas(),
                new GameObject("Marker") { marker },
            }
        );
        game.Step();

        // The sign of z must not matter: at x = 50 the marker belongs at .95 for both depths,
        // never mirrored to .05.
        marker.UpdatePosition(new(x, 0, z));

        Assert.Equal(edge, marker.Rect.AnchorMin.X, .001f);
    }
}
