namespace Torvik.Mining;

/// <summary>A part of a cave's rock. Thrown off, it sends its ore to the backpack, shrinks and vanishes.</summary>
public sealed class ManagedRockPart : RockPart
{
    private ManagedRockCutModel? _model;
    private RockPartLook? _look;
    private float _shrinkSeconds;
    private float _shrunk;

    /// <summary>Where its ore sits, seen from the part; null for bare stone.</summary>
    public Vector3? OrePlace { get; set; }

    public bool HasOre => OrePlace != null;

    /// <summary>Dresses it for the rock that it belongs to now.</summary>
    public void Initialize(ManagedRockCutModel model, RockPartLook look, in RockMaterialPropertyBlockValues colors)
    {
        _model = model;
        _look = look;
        _shrinkSeconds = 0;
        MeshRenderer.Model = look.Full;
        MeshRenderer.Tint = colors.Color;
        MeshRenderer.Glow = colors.ColorIntensity;
        MeshRenderer.Flash = 0;
        Visibility = true;
    }

    /// <summary>The ore leaves the part.</summary>
    /// <returns>Where it was, in the world; null when there is none.</returns>
    public Vector3? TakeOre()
    {
        if (OrePlace is not { } place || _look == null || MeshRenderer.Model == _look.Bare)
            return null;

        MeshRenderer.Model = _look.Bare;
        return Transform.ToWorldPoint(place);
    }

    /// <summary>Takes it out of sight at once.</summary>
    public void DestroyManaged()
    {
        Enabled = false;
        Visibility = false;
    }

    protected override void OnThrown()
    {
        _shrinkSeconds = Dice.Range(.25f, .5f);
        _shrunk = 0;
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (_shrinkSeconds <= 0)
            return;

        _shrunk += Time.Delta / _shrinkSeconds;
        Transform.LocalScale = StartScale * Math.Max(0, 1 - _shrunk * _shrunk);
        if (_shrunk >= 1)
            EndThrowing();
    }

    private void EndThrowing()
    {
        _shrinkSeconds = 0;
        DestroyManaged();
        _model?.NotifyPartDisappeared();
    }
}
