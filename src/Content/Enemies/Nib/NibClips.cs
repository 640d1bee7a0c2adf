using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>What a nib does beside <see cref="HumanClips"/>.</summary>
public static class NibClips
{
    public const float PokeHits = .30f;

    /// <summary>Straight ahead with a pen.</summary>
    public static readonly Clip Poke = new Clip("Poke", .7f)
        .K(0, E.Lin, (J.Hips, 0, 0, 0), (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(0, E.Lin, (J.ArmR, -6, 0, -13), (J.ForeR, -34, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, -4, 0, 13))
        .K(0, E.Lin, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0))
        .K(.20f, E.Out, (J.Hips, 0, -30, 0), (J.Chest, -8, -24, 0), (J.Head, 4, 50, 0), (J.Pos, 0, .02f, -.10f))
        .K(.20f, E.Out, (J.ArmR, 24, 0, -34), (J.ForeR, -118, 0, 0), (J.HandR, 62, 0, 0), (J.ArmL, -70, 0, 20))
        .K(.20f, E.Out, (J.LegR, 18, 0, -8), (J.LegL, -24, 0, 8), (J.ShinL, 14, 0, 0), (J.Squash, .05f, 0, 0))
        .K(PokeHits, E.In, (J.Hips, 4, 26, 0), (J.Chest, 20, 24, 0), (J.Head, -16, -46, 0), (J.Pos, 0, -.05f, .18f))
        .K(PokeHits, E.In, (J.ArmR, -84, 0, 6), (J.ForeR, -4, 0, 0), (J.HandR, -24, 0, 0), (J.ArmL, 26, 0, 40))
        .K(PokeHits, E.In, (J.LegR, 30, 0, -8), (J.LegL, -46, 0, 8), (J.ShinL, 40, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(.40f, E.Lin, (J.Chest, 18, 24, 0), (J.ArmR, -82, 0, 6))
        .K(.7f, E.IO, (J.Hips, 0, 0, 0), (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.7f, E.IO, (J.ArmR, -6, 0, -13), (J.ForeR, -34, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, -4, 0, 13))
        .K(.7f, E.IO, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0));
}
