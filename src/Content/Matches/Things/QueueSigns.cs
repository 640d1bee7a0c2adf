using Oskel;
using Torvik.Content.Bosses;
using Torvik.Content.Sounds;

namespace Torvik.Content.Matches;

/// <summary>The boards that say whose turn it is, one at each way of the clerks.</summary>
[Content]
public static class QueueSigns
{
    private static readonly Vector3 Left = WorldScale.ToObject(new(-.25f, 2.2f, .13f));
    private static readonly Vector3 Right = WorldScale.ToObject(new(.25f, 2.2f, .13f));

    /// <summary>
    /// One bell for all ways: later clerks come on two or three ways at once, and that many bells would only ring
    /// louder than one.
    /// </summary>
    public static OskelSoundAsset QueueBell =>
        Assets.Asset<OskelSoundAsset>(static sound => sound.Use(1, ScreenSounds.Notice));

    public static GameObject Alley() => Sign(MatchWays.AlleyLight);

    public static GameObject Drain() => Sign(MatchWays.DrainLight);

    public static GameObject Roofs() => Sign(MatchWays.RoofLight);

    private static GameObject Sign(Color color)
    {
        var lamp = new MeshRenderer { Model = MatchWays.Sign, Tint = color };
        var glow = new Halo
        {
            Color = color,
            Brightness = .3f,
            Radius = 2.2f,
        };
        var (tens, ones) = (
            new MeshRenderer { Model = QueueNumbers.Digits[0] },
            new MeshRenderer { Model = QueueNumbers.Digits[0] }
        );
        return new GameObject("Queue sign")
        {
            lamp,
            new ContactShade { Radius = .6f },
            new GameObject("Tens", at: Left) { tens },
            new GameObject("Ones", at: Right) { ones },
            new GameObject("Bell", at: MatchWays.SignBellPlace) { new MeshRenderer { Model = MatchWays.SignBell } }.As(
                out var bell
            ),
            new GameObject("Glow", at: WorldScale.ToObject(new(0, 2.92f, 0))) { glow },
            QueueBell.ToObject(out var ding),
            new QueueSign
            {
                Tens = tens,
                Ones = ones,
                Lamp = lamp,
                Glow = glow,
                Bell = bell.Transform,
                OnRung = { ding.PlaySound },
            },
        };
    }
}
