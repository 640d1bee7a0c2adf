using Torvik.Dialogues;

namespace Torvik.Multiplayer;

/// <summary>Brings the winners their chest.</summary>
public sealed class MultiplayerMapChestReward : Component
{
    /// <summary>The priority of its camera: above the film of a falling nexus, below that of a boss.</summary>
    private const int Priority = 12;

    /// <summary>Seconds for which the chest waits for another film.</summary>
    private const float LongestWait = 4;

    private bool _isSpawned;

    /// <summary>The team that it belongs to; null where all win together.</summary>
    public int? Team { get; init; }
    public required Template Chest { get; init; }

    /// <summary>Where the chest comes down, and in which direction it faces.</summary>
    public required Transform PlaceToSpawn { get; init; }
    public required VirtualCamera VirtualCamera { get; init; }

    /// <summary>A light that is off until the chest comes.</summary>
    public required GameObject RewardLight { get; init; }

    /// <summary>Null if winners of this team get no chest.</summary>
    public static MultiplayerMapChestReward? Of(int team) =>
        Game.Current.Scenes.FindAll<MultiplayerMapChestReward>().Find(chest => (chest.Team ?? team) == team);

    /// <summary>The place where a winner stands when the chest comes down, in turn on both sides of it.</summary>
    /// <param name="number">The number of the winner among all, from 0.</param>
    public Vector3 PlaceBeside(int number) =>
        PlaceToSpawn.ToWorldPoint(new((2.9f + 1.7f * (number / 2)) * (number % 2 == 0 ? -1 : 1), 0, .4f));

    /// <summary>Brings the chest. Later calls do nothing.</summary>
    /// <param name="durationToComplete">Seconds for which players look at it.</param>
    public async Job SpawnReward(float durationToComplete)
    {
        if (_isSpawned)
            return;
        _isSpawned = true;
        VirtualCamera.Priority = Priority;
        await WaitForPicture();
        SpeechBubble.Silence();
        RewardLight.Active = true;
        Chest.Spawn(at: PlaceToSpawn.Position, turn: PlaceToSpawn.Rotation);
        await Seconds(durationToComplete);
    }

    /// <summary>
    /// Waits while the camera shows something else. A player near a fallen boss first sees how it goes, and stays there
    /// as long.
    /// </summary>
    public async Job WaitForPicture()
    {
        var patience = Time.Now + LongestWait;
        await NextFrame();
        await Until(() => CameraRig.Main is not { Live.Priority: > Priority } || Time.Now > patience);
    }
}
