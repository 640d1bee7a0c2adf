using Torvik.Dialogues;

namespace Torvik.Multiplayer;

/// <summary>Brings the winners their chest.</summary>
public sealed class MultiplayerMapChestReward : Component
{
    /// <summary>Above the film of a falling nexus, below that of a boss.</summary>
    private const int Priority = 12;

    /// <summary>Seconds.</summary>
    private const float LongestWait = 4;

    private bool _isSpawned;

    /// <summary>Whose it is; null where all win together.</summary>
    public int? Team { get; init; }
    public required Template Chest { get; init; }

    /// <summary>Where it comes down, and which way it looks.</summary>
    public required Transform PlaceToSpawn { get; init; }
    public required VirtualCamera VirtualCamera { get; init; }

    /// <summary>Off until then.</summary>
    public required GameObject RewardLight { get; init; }

    /// <summary>Null where winners get none.</summary>
    public static MultiplayerMapChestReward? Of(int team) =>
        Game.Current.Scenes.FindAll<MultiplayerMapChestReward>().Find(chest => (chest.Team ?? team) == team);

    /// <summary>Where a winner stands when it comes down, in turn on both sides.</summary>
    /// <param name="number">Among all, from 0.</param>
    public Vector3 PlaceBeside(int number) =>
        PlaceToSpawn.ToWorldPoint(new((2.9f + 1.7f * (number / 2)) * (number % 2 == 0 ? -1 : 1), 0, .4f));

    /// <summary>Once.</summary>
    /// <param name="durationToComplete">Seconds for which it is looked at.</param>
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

    /// <summary>Whoever stands near a boss that has fallen sees first how it goes, and stays there as long.</summary>
    public async Job WaitForPicture()
    {
        var patience = Time.Now + LongestWait;
        await NextFrame();
        await Until(() => CameraRig.Main is not { Live.Priority: > Priority } || Time.Now > patience);
    }
}
