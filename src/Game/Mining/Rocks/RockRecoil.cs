namespace Torvik.Mining;

/// <summary>
/// Shows how the rest of a rock takes a blow: it lights up, is pressed flat and springs back. With every part that is
/// lost its cracks get wider.
/// </summary>
public sealed class RockRecoil : Component
{
    private const float RecoilSeconds = .28f;
    private const float FlashSeconds = .1f;
    private const float FlashStrength = .36f;

    /// <summary>How much lower the rock is at the moment of the blow, as a part of its height.</summary>
    private const float Pressed = .15f;
    private const float Swings = 1.5f;
    private const float WidestCrack = .17f;

    private int _unbrokenPartsCount;
    private float _age;

    // Disabled, it costs no time for rocks that nobody strikes.
    public RockRecoil() => Enabled = false;

    public required IReadOnlyList<RockPart> Parts { get; init; }

    public void Strike(int unbrokenPartsCount)
    {
        _unbrokenPartsCount = unbrokenPartsCount;
        _age = 0;
        Enabled = true;
        Gape(unbrokenPartsCount);
        Show();
    }

    /// <summary>Moves the parts apart, by as much as suits a rock with that many parts left.</summary>
    public void Gape(int unbrokenPartsCount)
    {
        var lost = 1 - unbrokenPartsCount / (float)Parts.Count;
        for (var i = 0; i < unbrokenPartsCount; i++)
            Parts[i].Loosen(WidestCrack * MathF.Sqrt(lost));
    }

    public void End()
    {
        Enabled = false;
        _age = RecoilSeconds;
        Show();
    }

    protected override void OnFrame()
    {
        _age += Time.Delta;
        if (_age >= RecoilSeconds)
            End();
        else
            Show();
    }

    private void Show()
    {
        var rest = Math.Max(0, 1 - _age / RecoilSeconds);
        var pressed = Pressed * rest * rest * MathF.Cos(_age / RecoilSeconds * Swings * MathF.Tau);
        Transform.LocalScale = new Vector3(1 + pressed / 2, 1 - pressed, 1 + pressed / 2);
        var flash = FlashStrength * Math.Max(0, 1 - _age / FlashSeconds);
        for (var i = 0; i < _unbrokenPartsCount; i++)
            Parts[i].MeshRenderer.Flash = flash;
    }
}
