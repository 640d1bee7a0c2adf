using Oskel;

namespace Torvik.Content.Bosses;

/// <summary>The doors of the ballroom. A door stays open for a moment when somebody comes or goes by it.</summary>
public sealed class BallroomDoors : Component
{
    private const float SecondsOpen = 1.2f;

    public required IReadOnlyList<GameObject> Doors { get; init; }
    public required OskelSoundSourceCompatibilityWrapper Sound { get; init; }

    public void Bang(Vector3 place)
    {
        var door = Doors.MinBy(door => Vectors.FlatDistance(door.Transform.Position, place))!.Need<Animator>();
        door.Set(Ballroom.IsOpen, true);
        Sound.PlaySound();
        Later(SecondsOpen, () => door.Set(Ballroom.IsOpen, false));
    }
}
