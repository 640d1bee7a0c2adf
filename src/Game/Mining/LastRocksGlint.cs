using Torvik.Hero;

namespace Torvik.Mining;

/// <summary>Shows the last rocks of the chunk beside it from afar: the player needs them for the prize.</summary>
public sealed class LastRocksGlint : Component
{
    private const int Last = 3;

    /// <summary>The offset over the rock, which would hide the glint at its foot.</summary>
    private static readonly Vector3 OverRock = new(0, 2, 0);

    /// <summary>
    /// The distances from the player, in world units, at which the glint is out and at which it is full. Over the rock
    /// that he digs it would only dazzle.
    /// </summary>
    private const float OutTo = 3;
    private const float FullFrom = 8;

    private RocksChunkBase _chunk = null!;
    private Halo _halo = null!;
    private float _brightness;

    /// <summary>The glint over the rock that should be dug next.</summary>
    public required GameObject Glint { get; init; }

    protected override void OnCreate()
    {
        _chunk = Need<RocksChunkBase>();
        _halo = Glint.Need<Halo>();
        _brightness = _halo.Brightness;
        Glint.Active = false;
        // The last rocks of a cleared chunk burst without reporting another percentage.
        _chunk.OnCompleted.Add(Refresh);
    }

    protected override void OnEnable()
    {
        _chunk.SetupDone += Refresh;
        _chunk.PercentChanged += Refresh;
    }

    protected override void OnDisable()
    {
        _chunk.SetupDone -= Refresh;
        _chunk.PercentChanged -= Refresh;
    }

    protected override void OnFrame()
    {
        if (!Glint.Active || PlayerFacade.Instance is not { } player)
            return;

        var distance = Vectors.FlatDistance(player.Transform.Position, Glint.Transform.Position);
        _halo.Brightness = _brightness * Math.Clamp((distance - OutTo) / (FullFrom - OutTo), 0, 1);
    }

    private void Refresh(float percent) => Refresh();

    private void Refresh()
    {
        var left = 0;
        ManagedRock? next = null;
        foreach (var rock in _chunk.ActiveRocks)
        {
            if (!rock.HasOre)
                continue;

            next ??= rock;
            left++;
        }
        Glint.Active = !_chunk.IsCompleted && left is > 0 and <= Last;
        if (Glint.Active)
            Glint.Transform.Position = next!.Transform.Position + OverRock;
    }
}
