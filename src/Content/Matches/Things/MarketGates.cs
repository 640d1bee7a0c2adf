/*
 * Builds the market's gate and the scene in which its doors burst open. Gate makes the doors, the
 * dust cloud and the light first, because they are children of the gate and are handed to
 * BurstingDoors as well. Entrance then takes that BurstingDoors and puts its Knock and Open on a
 * timeline, next to a shake of the main camera and a view of its own. The timeline holds the
 * times, while the two sounds hang on OnKnocked and OnOpened of the doors.
 */
using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Matches;

/// <summary>The market's gate with its doors, and its clock that wants to go home as well.</summary>
[Content]
public static class MarketGates
{
    /// <summary>The path of the entrance's object in the market.</summary>
    public const string EntrancePath = "Market gate/Entrance";

    /// <summary>
    /// Counted from the start of the timeline, after the knocks at .8 and 1.5. The doors and the
    /// shake of the camera share this value, so they stay together when it changes.
    /// </summary>
    private const double Opens = 2.6;
    /// <summary>
    /// The camera's clip fills the whole length, so 4.6 - 2.6 = 2 seconds are left to look through
    /// the open doors.
    /// </summary>
    private const double EntranceSeconds = 4.6;

    /// <summary>The place of the boss's face, above his feet.</summary>
    private static readonly Vector3 Face = new(0, 3.4f, 0);

    private static readonly Color Dust = Color.Hex(0xBFAEB0);
    private static readonly Color OfficeLight = Color.Hex(0xBFE4FF);

    public static GameObject Gate()
    {
        var left = new GameObject("Left door", at: MarketGate.LeftHinge)
        {
            new MeshRenderer { Model = MarketGate.LeftDoor },
        };
        var right = new GameObject("Right door", at: MarketGate.RightHinge)
        {
            new MeshRenderer { Model = MarketGate.RightDoor },
        };
        var cloud = BesiegedParts.Cloud(Dust);
        cloud.Transform.LocalPosition = new(0, 1, 1);
        var light = new GameObject("Light of the Office", at: new(0, 3.4f, -4), active: false)
        {
            new PointLight
            {
                Color = OfficeLight,
                Intensity = 9,
                Range = 16,
            },
            new Halo
            {
                Color = OfficeLight,
                Brightness = .5f,
                Radius = 5,
            },
        };
        // Initialisers run from top to bottom: this is assigned in the middle of the list below,
        // and Entrance(doors) has to stay after that.
        BurstingDoors doors;
        // EntrancePath is made of this name and the one given in Entrance, so they have to change
        // together.
        return new GameObject("Market gate")
        {
            new MeshRenderer { Model = MarketGate.Arch },
            left,
            right,
            new GameObject("Shut", at: new(0, 2.5f, 0)) { new BoxCollider { Size = new(6, 6, .8f) } }.As(out var bar),
            new GameObject("Clock", at: MarketGate.ClockPlace)
            {
                new GameObject("Hour hand") { new MeshRenderer { Model = MarketGate.HourHand } }.As(out var hours),
                new GameObject("Minute hand") { new MeshRenderer { Model = MarketGate.MinuteHand } }.As(
                    out var minutes
                ),
                new NightClock { HourHand = hours.Transform, MinuteHand = minutes.Transform },
            },
            light,
            cloud,
            GameSounds.DoorOpens.ToObject(out var creak),
            GameSounds.RamThud.ToObject(out var thud),
            (
                doors = new BurstingDoors
                {
                    Left = left.Transform,
                    Right = right.Transform,
                    Bar = bar,
                    Light = light,
                    Dust = cloud.Need<ParticleSystem>(),
                    OnKnocked = { thud.PlaySound },
                    OnOpened = { creak.PlaySound },
                }
            ),
            Entrance(doors),
        };
    }

    /// <summary>The boss's entrance. He knocks, twice. It is the last polite thing that he does tonight.</summary>
    private static GameObject Entrance(BurstingDoors doors)
    {
        var player = new TimelinePlayer();
        player.Timeline = new Timeline(EntranceSeconds)
        {
            new SignalTrack
            {
                { .8, doors.Knock },
                { 1.5, doors.Knock },
                { Opens, doors.Open },
            },
            new SignalTrack { { Opens, static () => CameraRig.Main?.Shake(3, .5f) } },
        };
        var entrance = new GameObject("Entrance")
        {
            player,
            MatchViews.Eye("Entrance camera", new(2.6f, 4.4f, 15), Face, out var eye),
        };
        (eye.LookAt, eye.LookOffset, eye.AimDamping) = (entrance.Transform, Face, new(.2f));
        // The track comes last because its camera, eye, is made while the entrance is put
        // together.
        player.Timeline.Add(new CameraTrack { { 0, EntranceSeconds, eye, .8f } });
        return entrance;
    }
}
