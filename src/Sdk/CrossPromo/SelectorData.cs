namespace Orlith.CrossPromo;

/// <summary>How the providers of one kind of advertisement take turns.</summary>
public sealed class SelectorData
{
    /// <summary>One letter for each showing: m mediation, c the studio's own games, b open auction. It starts again.</summary>
    public string DefaultPattern { get; set; } = "m";

    /// <summary>Whether players who have bought something have a pattern of their own.</summary>
    public bool PayerPatternOn { get; set; }

    public string PayerPattern { get; set; } = "mcm";

    /// <summary>Otherwise it stays at its last letter.</summary>
    public bool LoopPayerPattern { get; set; }

    /// <summary>The expected revenue decides instead of the pattern.</summary>
    public bool EcpmOn { get; set; }

    /// <summary>Dollars for a thousand showings.</summary>
    public float EcpmThreshold { get; set; } = 0.01f;

    /// <summary>How long a choice may take.</summary>
    public int TimeoutMs { get; set; } = 45000;

    /// <summary>Players who have paid count as such in later sessions too.</summary>
    public bool PersistData { get; set; } = true;

    /// <summary>The open auction helps out when the chosen provider has nothing.</summary>
    public bool UseOpenRtbInNoFill { get; set; } = true;

    /// <summary>Dollars for a thousand showings.</summary>
    public float OpenRtbBidFloor { get; set; }

    public override string ToString() =>
        $"pattern {DefaultPattern}, payers {(PayerPatternOn ? PayerPattern : "-")}, eCPM {(EcpmOn ? EcpmThreshold : "-")}, {TimeoutMs} ms";
}
