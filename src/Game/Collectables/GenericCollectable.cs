namespace Torvik.Collectables;

/// <summary>
/// A thing that lies about to be taken. It can be taken a moment after it has appeared, once in each life.
/// </summary>
public class GenericCollectable : Component, ICollectable
{
    private const float PopSeconds = .3f;

    private Vector3? _size;

    /// <summary>Seconds after its appearance before it can be taken.</summary>
    public float InteractableDelay { get; set; } = 1;

    /// <summary>Seconds between giving its content and raising the event.</summary>
    public float CollectEventDelay { get; set; }

    /// <summary>Seconds for which the container is still seen.</summary>
    public float VanishDelay { get; set; }

    /// <summary>Particles that play while it waits.</summary>
    public ParticleSystem? LoopParticle { get; set; }

    /// <summary>The trigger that takes it when it is touched. It is on only while it can be taken.</summary>
    public required Collider Trigger { get; init; }

    /// <summary>True if it can't be taken, or not yet.</summary>
    [Runtime]
    public bool IsCollected { get; private set; } = true;

    public event Action<ICollectable>? Collected;

    /// <summary>Lets it be taken from now on.</summary>
    public void Restore()
    {
        IsCollected = false;
        Trigger.Enabled = true;
    }

    public void OnCollected(float delay)
    {
        if (IsCollected)
            return;

        IsCollected = true;
        Trigger.Enabled = false;
        if (delay > 0)
            Later(delay, Give);
        else
            Give();
    }

    /// <summary>Gives the collector what it contains.</summary>
    protected virtual void OnCollect() { }

    /// <summary>Called when it appears. By default it can be taken soon.</summary>
    protected virtual void OnAppear() => Later(InteractableDelay, Restore);

    protected override void OnEnable()
    {
        _size ??= Transform.LocalScale;
        Transform.LocalScale = _size.Value;
        IsCollected = true;
        Trigger.Enabled = false;
        OnAppear();
    }

    protected override void OnDisable()
    {
        CancelCalls();
        Tween.KillAll(Transform);
    }

    private void Give()
    {
        LoopParticle.OrNull()?.Stop();
        Transform.ScaleTo(0, PopSeconds).SetEase(Ease.InBack).SetDelay(VanishDelay);
        if (CollectEventDelay > 0)
        {
            OnCollect();
            Later(CollectEventDelay, SendCollectedEvent);
            return;
        }
        // Whenever the program is killed, the player has either the content or still the thing in front of him.
        DataSaveManager.Instance.Together(
            () =>
            {
                OnCollect();
                SendCollectedEvent();
            },
            waits: false
        );
    }

    private void SendCollectedEvent() => Collected?.Invoke(this);
}
