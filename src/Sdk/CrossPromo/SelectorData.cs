namespace Orlith.CrossPromo;

/// <summary>How the providers of one kind of advertisement take turns.</summary>
public sealed class SelectorData
{
    /// <summary>
    /// One letter for each showing: m mediation, c the studio's own games, b open auction. After the last one it starts
    /// again.
    /// </summary>
    public string DefaultPattern { get; set; } = "m";

    /// <summary>Whether players who have bought something have a pattern of their own.</summary>
    public bool PayerPatternOn { get; set; }

    public string PayerPattern { get; set; } = "mcm";

    /// <summary>True if that pattern starts again after its last letter. Otherwise it stays there.</summary>
    public bool LoopPayerPattern { get; set; }

    /// <summary>True if the expected revenue decides instead of the pattern.</summary>
    public bool EcpmOn { get; set; }

    /// <summary>The least revenue in dollars for a thousand showings.</summary>
    public float EcpmThreshold { get; set; } = 0.01f;

    /// <summary>Milliseconds that a choice may take.</summary>
    public int TimeoutMs { get; set; } = 45000;

    /// <summary>True if players who have paid count as such in later sessions too.</summary>
    public bool PersistData { get; set; } = true;

    /// <summary>True if the open auction is asked when the chosen provider has nothing.</summary>
    public bool UseOpenRtbInNoFill { get; set; } = true;

    /// <summary>The least price in dollars for a thousand showings.</summary>
    public float OpenRtbBidFloor { get; set; }

    public override string ToString() =>
        $"pattern {DefaultPattern}, payers {(PayerPatternOn ? PayerPattern : "-")}, eCPM {(EcpmOn ? EcpmThreshold : "-")}, {TimeoutMs} ms";
}
