namespace Torvik.Content.Bosses;

/// <summary>
/// The places of the members, seen from the place of the chair: at the rim, where her folded hands lie.
/// </summary>
internal static class BoardTable
{
    /// <summary>World units from her hands to the middle of the table.</summary>
    public const float ToMiddle = 22.3f;

    /// <summary>
    /// World units from the middle of the table to where an arm comes out of the water, and to the middle of the
    /// chair's body.
    /// </summary>
    private const float Seats = 25.2f;
    private const float Chair = 26.1f;

    /// <summary>
    /// The places of the members, in degrees from the chair to her left. There is no seat where the causeway ends.
    /// </summary>
    private static readonly int[] Degrees = [36, 72, 144, 180, 216, 252, 288, 324];

    private static readonly uint[] Suits =
    [
        0x4A5270,
        0x6A4A5E,
        0x4F6A5A,
        0x5E5A48,
        0x505E7E,
        0x74524A,
        0x46606A,
        0x5C4A74,
    ];

    /// <summary>The place of the chair's figure.</summary>
    public static Vector3 ChairPlace => new(0, 0, ToMiddle - Chair);

    public static Vector3 MiddleFrom(Transform chair) => chair.ToWorldPoint(new(0, 0, ToMiddle));

    public static IReadOnlyList<BoardMember> Seat(GameObject chair)
    {
        var members = new BoardMember[Degrees.Length];
        for (var i = 0; i < members.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(Degrees[i] * MathF.PI / 180);
            var arm = BoardFigures.Dressed(Color.Hex(Suits[i]));
            var splash = BoardEffects.Splash();
            splash.Active = arm.Active = false;
            arm.Transform.LocalPosition = new(sine * Seats, 0, ToMiddle - cosine * Seats);
            arm.Transform.LocalAngles = new(0, Degrees[i] + 180, 0);
            arm.Add(splash);
            members[i] = arm.Add(new BoardMember { Splash = splash });
            chair.Add(arm);
        }
        return members;
    }
}
