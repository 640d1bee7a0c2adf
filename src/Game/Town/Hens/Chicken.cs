using Torvik.Commentary;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Town.Hens;

/// <summary>A hen that flies off, offended, when the player runs into it. It rests while he is away.</summary>
public sealed class Chicken : Component
{
    /// <summary>The distance between player and hen at which he runs into it.</summary>
    private const float KickDistance = 1.25f;

    private static readonly PerGame<int> AllKicks = new();
    private static readonly PerGame<IDataProperty<DateTime>> Calm = new(static () =>
        DataSaveManager.Instance.GetDateTimeProperty("hens_calm_since")
    );

    private NavAgent _agent = null!;
    private TaskTree _life = null!;
    private Vector3 _from;
    private Vector3 _to;
    private float _seconds;
    private float _flown;

    /// <summary>World units that it flies after a kick.</summary>
    public float FMax { get; set; } = 5.5f;
    public float FlightSeconds { get; set; } = .8f;
    public float FlightHeight { get; set; } = 2.8f;

    /// <summary>A hat for festive days.</summary>
    public GameObject? Hat { get; set; }

    public Signal OnKick { get; } = [];

    /// <summary>The kicks of all hens since the game was started.</summary>
    public static int Kicks => AllKicks.Value;

    /// <summary>The number of whole days since a hen was last kicked, or since the player first met the hens.</summary>
    public static int CalmDays => Math.Max(0, (ServerTimeGetter.BestNow - Calm.Value.Value).Days);

    [Runtime]
    public bool IsFlying { get; private set; }

    public void Kick()
    {
        if (IsFlying || PlayerFacade.Instance is not { } player)
            return;

        var from = Transform.Position;
        var away = (from - player.Transform.Position).Flat().Normalized();
        var aim = from + away * FMax + new Vector3(Dice.Range(-1f, 1), 0, Dice.Range(-1f, 1));
        // The hen doesn't land in the brook, nor behind a fence.
        Game.Current.Navigation.Walk(from, aim, out var landing);
        Fly(landing, FlightSeconds);
        OnKick.Raise();
        Calm.Value.Value = ServerTimeGetter.BestNow;
        // There is a remark only for every other kick.
        if (AllKicks.Value++ % 2 == 1)
            VoiceEvents.Instance?.ChickenKick();
    }

    public void Fly(Vector3 to, float seconds)
    {
        IsFlying = true;
        (_from, _to, _seconds, _flown) = (Transform.Position, to, seconds, 0);
        _agent.Enabled = false;
        _life.IsPaused = true;
    }

    protected override void OnCreate()
    {
        _agent = Need<NavAgent>();
        _life = Need<TaskTree>();
        if (Calm.Value.Value == DateTime.MinValue)
            Calm.Value.Value = ServerTimeGetter.BestNow;
    }

    protected override void OnEnable()
    {
        TownTrigger.OnEnterTown += Wake;
        TownTrigger.OnExitHubToCave += Sleep;
    }

    protected override void OnDisable()
    {
        TownTrigger.OnEnterTown -= Wake;
        TownTrigger.OnExitHubToCave -= Sleep;
    }

    protected override void OnFrame()
    {
        if (IsFlying)
            FlyOn();
        else if (
            PlayerFacade.Instance is { IsMoving: true } player
            && Vectors.FlatDistance(player.Transform.Position, Transform.Position) < KickDistance
        )
            Kick();
    }

    private void FlyOn()
    {
        _flown += Time.Delta;
        var part = Math.Clamp(_flown / _seconds, 0, 1);
        var rise = 4 * part * (1 - part) * FlightHeight;
        Transform.Position = Vector3.Lerp(_from, _to, Easing.Apply(part, Ease.OutQuad)) + new Vector3(0, rise, 0);
        if (part < 1)
            return;

        IsFlying = false;
        _agent.Enabled = true;
        _life.IsPaused = false;
    }

    private void Wake() => _life.IsPaused = IsFlying;

    private void Sleep() => _life.IsPaused = true;
}
