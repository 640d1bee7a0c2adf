using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Bosses;

/// <summary>
/// The egg that a boss has been hatching, on a floor with a <see cref="Vault"/>. Once the boss is beaten, the egg
/// spins. It opens for a player with a nest egg and takes him in.
/// </summary>
public sealed class EggPortal : Component
{
    private const float SecondsToSpin = 1.5f;
    private const float SecondsOfLeap = .6f;
    private const float SlowestSpin = 24;
    private const float FastestSpin = 1100;

    private CombatZone? _zone;
    private float _speed = SlowestSpin;
    private bool _isOpening;

    /// <summary>The place in front of the egg.</summary>
    public required UiTrigger Place { get; init; }

    /// <summary>Everything that is only there when the boss is not.</summary>
    public required GameObject Whole { get; init; }

    public required Transform Egg { get; init; }

    /// <summary>The light inside, which is seen when it opens.</summary>
    public required GameObject Light { get; init; }

    /// <summary>The place where the player comes back.</summary>
    public required Transform WayBack { get; init; }

    /// <summary>Raised when the player has no nest egg.</summary>
    public Signal OnRefused { get; } = [];
    public Signal OnSpin { get; } = [];
    public Signal OnOpened { get; } = [];

    protected override void OnCreate()
    {
        _zone = GetInParents<CombatZone>();
        Place.OnSelected.Add(Spin);
        _zone?.OnCompleted.Add(Refresh);
        _zone?.OnActive.Add(Refresh);
    }

    protected override void OnStart() => Refresh();

    protected override void OnDisable() => Stop();

    protected override void OnDestroy()
    {
        Place.OnSelected.Remove(Spin);
        _zone?.OnCompleted.Remove(Refresh);
        _zone?.OnActive.Remove(Refresh);
    }

    protected override void OnFrame() => Egg.Rotate(new(0, _speed * Time.Delta, 0));

    private void Refresh() => Whole.Active = _zone is null or { IsCompleted: true };

    private void Spin()
    {
        if (PlayerFacade.Instance is not { Control.IsLocked: false } player)
            return;

        if (Game.Current.Scenes.Find<Vault>() is { HasKey: true } vault)
            Run(Open(vault, player));
        else
            OnRefused.Raise();
    }

    private IEnumerator<Wait> Open(Vault vault, PlayerFacade player)
    {
        _isOpening = true;
        player.Films.Lock(this);
        OnSpin.Raise();
        for (var time = 0f; time < SecondsToSpin; time += Time.Delta)
        {
            _speed = float.Lerp(SlowestSpin, FastestSpin, Easing.Apply(time / SecondsToSpin, Ease.InQuad));
            yield return Wait.Frame;
        }
        Light.Active = true;
        OnOpened.Raise();
        player.Movement.ResetMotion();
        player.Animator.ToggleJump(true);
        yield return Wait.Seconds(SecondsOfLeap);
        FreezeFrame.Instance?.Take();
        yield return Wait.Frame;
        FreezeFrame.Instance?.Dissolve(delay: .06f, seconds: .35f);
        vault.LetIn(player, WayBack);
        Stop();
    }

    /// <summary>Ends the opening, whatever the reason: the player must not stay held, or in the air.</summary>
    private void Stop()
    {
        _speed = SlowestSpin;
        Light.Active = false;
        if (!_isOpening || PlayerFacade.Instance is not { } player)
            return;

        _isOpening = false;
        player.Animator.ToggleJump(false);
        player.Films.Unlock(this);
    }
}
