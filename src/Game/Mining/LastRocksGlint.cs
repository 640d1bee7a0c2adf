namespace Torvik.Mining;

/// <summary>Lets the last rocks of the chunk beside it be seen from afar: without them there is no prize.</summary>
public sealed class LastRocksGlint : Component
{
    private const int Last = 3;

    /// <summary>At its foot the rock would hide it.</summary>
    private static readonly Vector3 OverRock = new(0, 2, 0);

    private RocksChunkBase _chunk = null!;

    /// <summary>Stands over the rock that is to be dug next.</summary>
    public required GameObject Glint { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _chunk = Need<RocksChunkBase>();
        Glint.Active = false;
        // What is left of a cleared chunk bursts without another word about its percentage.
        _chunk.OnCompleted.Add(Refresh);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _chunk.SetupDone += Refresh;
        _chunk.PercentChanged += Refresh;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _chunk.SetupDone -= Refresh;
        _chunk.PercentChanged -= Refresh;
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
