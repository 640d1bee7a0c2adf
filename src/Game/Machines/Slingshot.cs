using Torvik.Hero;
using Torvik.StandingStill;
using Torvik.Travel;

namespace Torvik.Machines;

/// <summary>
/// A slingshot that throws the player to another place. He sits in it, pulls back with the stick and lets go. If he
/// pushes the stick the other way, he gets out again. If there are several places, he aims at the one opposite to his
/// pull.
/// </summary>
public sealed class Slingshot : Component
{
    /// <summary>The part of the stick's way from which on it counts as pulled.</summary>
    private const float LeastPull = .3f;

    /// <summary>World units by which the player can be pulled back.</summary>
    private const float Stretch = 2.4f;
    private const float StretchSpeed = 6;

    /// <summary>Seconds until it is fully pulled.</summary>
    public const float DrawSeconds = Stretch / StretchSpeed;

    private const float FlightSpeed = 15;

    /// <summary>The longest time of a flight in seconds, however far it goes.</summary>
    private const float LongestFlight = 3;
    private const float FlightHeight = 4;
    private const float FlightRise = .07f;

    private const int PointsOfPreview = 20;

    /// <summary>World units by which the camera looks ahead at most, so that the seat stays in the picture.</summary>
    private const float LongestLook = 12;

    private Passenger _passenger = null!;
    private float _pull;
    private Transform _target = null!;

    /// <summary>
    /// The seat. It is pulled back with the player. The front of its parent points to the landing place.
    /// </summary>
    public required Transform Seat { get; init; }

    public required Transform LandingPoint { get; init; }

    /// <summary>Other places where the player can land.</summary>
    public IReadOnlyList<Transform> OtherLandingPoints { get; init; } = [];

    /// <summary>The way that the player would fly, shown while he pulls.</summary>
    public Line? Preview { get; init; }

    /// <summary>A mark where the player would land, shown while he pulls.</summary>
    public GameObject? Mark { get; init; }

    /// <summary>A camera that shows the place at which the player aims. It is live while he sits there.</summary>
    public VirtualCamera? View { get; init; }

    /// <summary>The place where the player gets out.</summary>
    public required Transform WayOut { get; init; }

    public required UiTrigger Trigger { get; init; }

    public Signal OnSeated { get; } = [];
    public Signal OnDrawn { get; } = [];
    public Signal OnReleased { get; } = [];

    [Runtime]
    public bool IsSeated { get; private set; }

    protected override void OnCreate()
    {
        _passenger = Need<Passenger>();
        Trigger.OnSelected.Add(SitDown);
    }

    protected override void OnDestroy() => Trigger.OnSelected.Remove(SitDown);

    protected override void OnDisable() => LetGo();

    protected override void OnFrame()
    {
        if (!IsSeated)
            return;
        if (!_passenger.IsAboard || PlayerFacade.Instance is not { } player)
        {
            LetGo();
            return;
        }
        var way = PlayerMovement.SeenFromCamera(player.Movement.MovementInput.ReadVector());
        LookAhead();
        if (Aim(way))
            Draw();
        else if (_pull > 0)
            Fling();
        else if (way.Length() > LeastPull)
            GetOut();
    }

    private void SitDown()
    {
        if (!_passenger.Hop(Seat, Settle))
            return;

        Trigger.Forget();
        OnSeated.Raise();
    }

    private void Settle()
    {
        IsSeated = true;
        _target = LandingPoint;
        LookAhead();
        View.OrNull()?.GameObject.Active = true;
        if (TeleportTrigger.Instance is { } home)
            home.Leaving += GoHome;
    }

    /// <summary>Lets the player out, unless he has pulled it and is about to fly.</summary>
    private void GoHome()
    {
        if (_pull > 0)
            return;

        LetGo();
        _passenger.Release();
    }

    /// <returns>False if none of the places is opposite to the stick's direction.</returns>
    private bool Aim(Vector3 way)
    {
        var (target, most) = (LandingPoint, -Vector3.Dot(way, Transform.Forward));
        foreach (var other in OtherLandingPoints)
        {
            var pull = -Vector3.Dot(way, WayTo(other));
            if (pull > most)
                (target, most) = (other, pull);
        }
        if (most <= LeastPull)
            return false;

        _target = target;
        return true;
    }

    private void LookAhead()
    {
        if (!View.Exists() || !View.Follow.Exists())
            return;

        var half = Vectors.FlatDistance(Transform.Position, _target.Position) / 2;
        View.Follow.Position = Transform.Position + WayTo(_target) * MathF.Min(half, LongestLook);
    }

    private Vector3 WayTo(Transform landing) =>
        landing == LandingPoint ? Transform.Forward : (landing.Position - Transform.Position).Flat().Normalized();

    private void Draw()
    {
        if (_pull == 0)
            OnDrawn.Raise();
        _pull = MathF.Min(Stretch, _pull + StretchSpeed * Time.Delta);
        var back = Transform.ToLocalDirection(WayTo(_target)) * -_pull;
        Seat.LocalPosition = Seat.LocalPosition with { X = back.X, Z = back.Z };
        ShowWay();
    }

    private void ShowWay()
    {
        if (Mark.Exists())
        {
            Mark.Active = true;
            Mark.Transform.Position = _target.Position;
        }
        if (!Preview.Exists())
            return;

        var (from, to, height) = (Seat.Position, _target.Position, HeightTo(_target));
        Preview.InWorld = true;
        Preview.Points.Clear();
        for (var i = 0; i < PointsOfPreview; i++)
        {
            var part = i / (PointsOfPreview - 1f);
            Preview.Points.Add(Vector3.Lerp(from, to, part) + new Vector3(0, MathF.Sin(part * MathF.PI) * height, 0));
        }
    }

    private float HeightTo(Transform landing) =>
        FlightHeight + Vector3.Distance(Seat.Position, landing.Position) * FlightRise;

    private void Fling()
    {
        LetGo();
        var way = Vector3.Distance(Seat.Position, _target.Position);
        var seconds = MathF.Min(LongestFlight, way / FlightSpeed);
        _passenger.Leap(_target, seconds, HeightTo(_target), _passenger.Release);
        OnReleased.Raise();
    }

    private void GetOut()
    {
        LetGo();
        _passenger.Hop(WayOut, _passenger.Release);
    }

    private void LetGo()
    {
        IsSeated = false;
        if (TeleportTrigger.Instance is { } home)
            home.Leaving -= GoHome;
        _pull = 0;
        Seat.LocalPosition = Seat.LocalPosition with { X = 0, Z = 0 };
        Preview.OrNull()?.Points.Clear();
        Mark.OrNull()?.Active = false;
        View.OrNull()?.GameObject.Active = false;
    }
}
