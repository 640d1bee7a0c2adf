/*
 * Carries its object to the position of a target after each frame's regular updates. The target is
 * the player's transform, taken when the player reports that it is initialized, or at creation if
 * it already exists.
 */
namespace Torvik.Hero.Presence;

/// <summary>The ears of the game. They are where the player is and outlive the scenes.</summary>
public sealed class PlayerAudioListener : MonoBehaviourSingleton<PlayerAudioListener>
{
    private Transform? _target;

    public bool DontDestroyOnLoad { get; set; } = true;

    public void SetTarget(Transform? target) => _target = target;

    public void Follow() => SetTarget(PlayerFacade.Instance?.Transform);

    public void StopFollowing() => SetTarget(null);

    protected override void OnCreate()
    {
        base.OnCreate();
        // A surplus instance stops here, so it is neither kept across scenes nor subscribed.
        if (Instance != this)
            return;

        if (DontDestroyOnLoad)
            Game.Current.Scenes.Keep(GameObject);
        PlayerFacade.Initialized += Follow;
        if (PlayerFacade.InstanceExists)
            Follow();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        PlayerFacade.Initialized -= Follow;
    }

    protected override void OnLateFrame()
    {
        // Without a living target the ears stay where they last were.
        if (_target.Exists())
            Transform.Position = _target.Position;
    }
}
