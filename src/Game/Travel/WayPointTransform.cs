using Oskel;
using Torvik.Hero;
using Torvik.Minimap;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Travel;

/// <summary>
/// The portal of a waypoint, where the player arrives. It is active exactly while its waypoint is unlocked.
/// </summary>
public sealed class WayPointTransform : MinimapMarker
{
    private const float LongestDrop = 10;
    private const float SecondsUntilClosed = 1;
    private const float SecondsUntilControl = 0.3f;
    private const float Flash = 0.45f;
    private const float FlashLoss = 0.5f;

    private float _flash;
    private bool _isLight;

    public OskelSoundSourceCompatibilityWrapper? EnterSound { get; set; }
    public ParticleSystem? Particle { get; set; }

    /// <summary>The light that flashes when the player arrives.</summary>
    public Halo? Flare { get; set; }

    /// <summary>The volume of the portal. It is off from an arrival until the player has left it.</summary>
    public SphereCollider? SphereCollider { get; set; }

    /// <summary>The offset of its button on the map.</summary>
    public Vector3 MinimapPositionOffset { get; set; }

    public override Vector3 Offset => MinimapPositionOffset;

    /// <summary>The point on the ground below the portal.</summary>
    public Vector3 GetSpawnPoint()
    {
        var mask = Layers.Mask(WorldLayers.Ground);
        return Game.Current.Physics.Ray(Transform.Position, -Vector3.UnitY, LongestDrop, mask)?.Point
            ?? Transform.Position;
    }

    /// <summary>Shows the arrival of the player, and keeps him still for the first moment.</summary>
    public void OnPortal()
    {
        CloseCollider();
        OpenPortal();
        EnterSound.OrNull()?.PlaySound();
        _isLight = true;
        _flash = Flash;
        PlayerFacade.Instance?.OnPortalEnter();
        PlayerFacade.Instance?.Run(StandStill());
        Later(SecondsUntilClosed, ClosePortal);
    }

    public void OpenPortal() => Particle.OrNull()?.Play();

    public void ClosePortal()
    {
        Particle.OrNull()?.Stop();
        _isLight = false;
    }

    public void CloseCollider()
    {
        if (SphereCollider.Exists())
            SphereCollider.Enabled = false;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        WayPointsRoot.Instance?.RegisterAsUnlocked(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        WayPointsRoot.Instance?.UnregisterFromUnlocked(this);
    }

    protected override void OnFrame()
    {
        if (!Flare.Exists())
            return;

        if (!_isLight)
            _flash = Math.Max(0, _flash - FlashLoss * Time.Delta);
        Flare.Brightness = _flash;
    }

    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        if (SphereCollider.Exists() && other.GameObject.Tag == TagTrigger.PlayerTag)
            SphereCollider.Enabled = true;
    }

    private static IEnumerator<Wait> StandStill()
    {
        // If his collider were off already, nobody would be told that he has left the old place.
        yield return Wait.PhysicsStep;
        PlayerFacade.Instance?.Movement.DisableCharacterController();
        yield return Wait.Seconds(SecondsUntilControl);
        PlayerFacade.Instance?.Movement.EnableCharacterController();
        PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
    }
}
