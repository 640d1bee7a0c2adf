namespace Torvik.Mining;

/// <summary>
/// A part of a cave's rock. When it is thrown off, it sends its ore to the backpack, shrinks and vanishes.
/// </summary>
public sealed class ManagedRockPart : RockPart
{
    private ManagedRockCutModel? _model;
    private RockPartLook? _look;
    private float _shrinkSeconds;
    private float _shrunk;

    /// <summary>The place of its ore, seen from the part; null for bare stone.</summary>
    public Vector3? OrePlace { get; set; }

    public bool HasOre => OrePlace != null;

    /// <summary>Gives it the look of its present rock.</summary>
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

    /// <summary>Takes the ore out of the part.</summary>
    /// <returns>The place in the world where the ore was; null if there is none.</returns>
    public Vector3? TakeOre()
    {
        if (OrePlace is not { } place || _look == null || MeshRenderer.Model == _look.Bare)
            return null;

        MeshRenderer.Model = _look.Bare;
        return Transform.ToWorldPoint(place);
    }

    /// <summary>Removes it at once.</summary>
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
