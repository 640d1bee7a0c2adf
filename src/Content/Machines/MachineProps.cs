using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Machines;

/// <summary>Small things that belong to the machines of several floors.</summary>
[Content]
public static class MachineProps
{
    /// <summary>A key as long as a forearm, upright, its bow on top.</summary>
    public static Model Key { get; } = Modeller.Make(BuildKey, Shading.Part);

    /// <summary>A padlock that hangs flat in front of the plane of z.</summary>
    public static Model Padlock { get; } = Modeller.Make(BuildPadlock, Shading.Part);

    private static Geometry BuildKey()
    {
        var key = Lathe(7, Paints.Gold, (.04f, 0), (.04f, .46f))
            .Add(Cube(.15f, .07f, .05f, Paints.Gold, 0), .08f, .05f, 0);
        key.Add(Cube(.11f, .06f, .05f, Paints.Gold, 0), .07f, .17f, 0);
        for (var i = 0; i < 8; i++)
            key.Add(Cube(.12f, .06f, .07f, Paints.Gold, .01f).Move(0, .14f, 0).Turn(0, 0, i * 45), 0, .6f, 0);
        return key.Glow(.25f);
    }

    private static Geometry BuildPadlock()
    {
        var padlock = Cube(.36f, .3f, .12f, Paints.Gold, .03f);
        foreach (var side in (float[])[-.1f, .1f])
            padlock.Add(Cube(.05f, .2f, .05f, Paints.IronHigh, 0), side, .22f, 0);
        padlock.Add(Cube(.25f, .05f, .05f, Paints.IronHigh, 0), 0, .32f, 0);
        return padlock.Add(Cube(.05f, .12f, .02f, Paints.Ink, 0), 0, -.02f, .065f);
    }
}
