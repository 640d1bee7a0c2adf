namespace Torvik.Content.Bosses;

/// <summary>For a digger who attends a meeting.</summary>
public static class MeetingClips
{
    /// <summary>One vote against: the pickaxe goes up, and its owner on tiptoe after it.</summary>
    public static readonly Clip Objects = new Clip("Objects", 3)
        .K(
            0,
            E.Lin,
            (J.Chest, 0, 0, 0),
            (J.Head, -10, 0, 0),
            (J.ArmR, 0, 0, -8),
            (J.ArmL, 0, 0, 8),
            (J.Squash, 0, 0, 0)
        )
        .K(.16f, E.Out, (J.Chest, 12, 0, 0), (J.ArmR, 24, 0, -20), (J.ForeR, -30, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(.42f, E.Out, (J.Chest, -10, 0, 0), (J.Head, -26, 0, 0), (J.ArmR, -172, 0, -6), (J.ForeR, -4, 0, 0))
        .K(.42f, E.Out, (J.Squash, .09f, 0, 0), (J.Pos, 0, .12f, 0), (J.ArmL, 10, 0, 40), (J.FootR, 34, 0, 0))
        .K(.42f, E.Out, (J.FootL, 34, 0, 0), (J.HandR, 0, 0, 0))
        .K(.70f, E.IO, (J.Squash, .03f, 0, 0), (J.Pos, 0, .06f, 0), (J.ArmR, -176, 0, 4))
        .K(1.1f, E.IO, (J.ArmR, -170, 0, -14), (J.Head, -26, 8, 0))
        .K(1.5f, E.IO, (J.ArmR, -176, 0, 4), (J.Head, -26, -8, 0))
        .K(3, E.Lin, (J.ArmR, -174, 0, 0));
}
