/*
 * Checks how a UtilitySequence turns the scores of its considerations into one utility, and how an
 * earlier score lingers. Each test puts the sequence under a selector in a TaskTree and steps the
 * game once before reading Utility.
 */
namespace Torvik.Multiplayer.Tests;

public sealed class UtilitySequenceTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A single zero makes the whole zero, and so does an empty list. Three scores of .5 multiply
    /// to .125, and .198 agrees with .125 + .125 * (1 - .125) * (1 - 1/3), which makes up for the
    /// number of factors. A lone .4 gains nothing by that.
    /// </summary>
    [Theory]
    [InlineData(0f, new float[0])]
    [InlineData(.4f, .4f)]
    [InlineData(.198f, .5f, .5f, .5f)]
    [InlineData(0f, 1f, 0f, 1f)]
    public void OneThingAgainstItIsEnoughAndManyForItDoNoHarm(float expected, params float[] scores)
    {
        var sequence = new UtilitySequence { Name = "Test", Considerations = [.. scores.Select(Weigh)] };
        _game.Add(new TaskTree { Root = new UtilitySelectorTask { sequence } });
        _game.Step();

        Assert.Equal(expected, sequence.Utility, .001f);
    }

    [Fact]
    public void WhatHasJustEndedIsRememberedForAWhile()
    {
        var score = Weigh(.9f);
        var sequence = new UtilitySequence
        {
            Name = "Test",
            Considerations = [score],
            MomentumAmount = 2,
            MomentumDecay = 1,
        };
        _game.Add(new TaskTree { Root = new UtilitySelectorTask { sequence } });
        _game.Step();
        ((Given)score).Value = .3f;

        // The .9 from the step still weighs twice as much as the new .3: (.3 + 2 * .9) / 3 = .7.
        Assert.Equal(.7f, sequence.Utility, .001f);
        // No step runs here, so it is the reading of Utility that wears the memory down.
        for (var i = 0; i < 60; i++)
            _ = sequence.Utility;
        Assert.Equal(.3f, sequence.Utility, .001f);
    }

    private static Consideration Weigh(float score) => new Given { Value = score };

    private sealed class Given : Consideration
    {
        public float Value { get; set; }

        protected override float Calculate(GameObject gameObject) => Value;
    }
}
