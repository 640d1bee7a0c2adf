using Torvik.Cameras;
using Torvik.Collectables;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Mining;

/// <summary>
/// Shows how far a chunk is dug out, and then its prize. At the player's very first prize the camera looks there, while
/// he stands still.
/// </summary>
public sealed class ChunkPrizeHolder : Component
{
    private IDataProperty<bool> _animationPlayedAlready = null!;
    private float _currentProgress;
    private float _targetProgress;
    private bool _isFilming;

    /// <summary>The mode of the screen while the camera looks at the prize.</summary>
    public UiAnimState? CameraState { get; set; }

    /// <summary>Seconds for which the camera looks there.</summary>
    public float CameraDuration { get; set; } = 3;

    public VirtualCamera? Camera { get; set; }

    /// <summary>The filling, which grows upwards from nothing to its full size.</summary>
    public required Transform Filling { get; init; }

    /// <summary>How fast it fills, as parts of the whole in a second.</summary>
    public float FillDeltaChange { get; set; } = 1;

    /// <summary>Particles that play while the prize waits.</summary>
    public ParticleSystem? Particles { get; set; }

    /// <summary>The prize, which is hidden until it is won.</summary>
    public required GenericCollectable Collectable { get; init; }

    /// <summary>
    /// A lantern that burns once half of the chunk is dug out. It lights the ground where the rocks were.
    /// </summary>
    public GameObject? Lantern { get; set; }

    public event Action? Collected;

    public void ShowReward()
    {
        Collectable.GameObject.Active = true;
        SetProgress(1);
        Particles.OrNull()?.Play();
    }

    /// <summary>Shows the holder without its prize, which was taken.</summary>
    public void ShowEmpty()
    {
        SetProgress(0);
        Particles.OrNull()?.Stop();
        Lantern.OrNull()?.Active = true;
    }

    /// <param name="progress">The part that is dug out, from 0 to 1.</param>
    public void SetProgress(float progress)
    {
        _targetProgress = progress;
        Enabled = true;
    }

    public async Job EnableCamera()
    {
        // A player who is on the way home, looks at the map or watches another scene, sees it at the next prize.
        if (
            _animationPlayedAlready.Value
            || Camera is null
            || !GreatMoment.IsPlayerAt(this)
            || PlayerFacade.Instance is { Films.IsLocked: true }
            || UiAnimStateMachine.LockStateChange
        )
            return;

        _animationPlayedAlready.Value = true;
        _isFilming = true;
        CameraState?.ChangeAndRegister();
        Camera.Enabled = true;
        PlayerFacade.Instance?.Films.Lock(this);
        await Seconds(CameraDuration);
        // If another screen was opened by now, this waits until it is closed.
        await Until(() => CameraState is not { IsActive: false });
        DisableCamera();
    }

    public void DisableCamera()
    {
        if (!_isFilming)
            return;

        _isFilming = false;
        CameraState?.ChangeToPreviousState();
        if (Camera.Exists())
            Camera.Enabled = false;
        PlayerFacade.Instance?.Films.Unlock(this);
    }

    protected override void OnCreate()
    {
        _animationPlayedAlready = DataSaveManager.Instance.GetProperty("chunk_prize_camera_played", false);
        Collectable.GameObject.Active = false;
        Collectable.Collected += OnCollected;
        ShowFilling();
    }

    protected override void OnDestroy()
    {
        Collectable.Collected -= OnCollected;
        DisableCamera();
    }

    protected override void OnFrame()
    {
        var most = FillDeltaChange * Time.Delta;
        _currentProgress += Math.Clamp(_targetProgress - _currentProgress, -most, most);
        ShowFilling();
        if (_currentProgress == _targetProgress)
            Enabled = false;
    }

    private void ShowFilling()
    {
        Filling.LocalScale = Filling.LocalScale with { Y = Math.Max(.001f, _currentProgress) };
        if (_currentProgress > .5f)
            Lantern.OrNull()?.Active = true;
    }

    private void OnCollected(ICollectable prize)
    {
        ShowEmpty();
        Collected?.Invoke();
    }
}
