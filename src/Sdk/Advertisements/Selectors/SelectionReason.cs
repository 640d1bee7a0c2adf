namespace Orlith.Advertisements.Selectors;

/// <summary>Why an advertisement for a game of the studio was shown.</summary>
public enum SelectionReason
{
    CrossPromoNotSelected,

    /// <summary>Nobody else has ever had one.</summary>
    PreFill,

    /// <summary>Nobody else had one this time.</summary>
    NoFill,

    /// <summary>Others would have paid too little.</summary>
    EcpmFill,
    PatternFill,
    PayerPatternFill,

    /// <summary>The player has no network.</summary>
    OfflineFill,

    /// <summary>The pattern names somebody who isn't there.</summary>
    MisconfigurationFill,
}

public static class SelectionReasonExtensions
{
    extension(SelectionReason reason)
    {
        /// <summary>Somebody else should have shown one.</summary>
        public bool IsFallbackFill =>
            reason
                is SelectionReason.PreFill
                    or SelectionReason.NoFill
                    or SelectionReason.OfflineFill
                    or SelectionReason.MisconfigurationFill;

        /// <summary>What goes with the advertisement.</summary>
        public string TrackingText =>
            reason switch
            {
                SelectionReason.PreFill => "pre-fill",
                SelectionReason.NoFill => "no-fill",
                SelectionReason.EcpmFill => "ecpm-fill",
                SelectionReason.PatternFill => "pattern-fill",
                SelectionReason.PayerPatternFill => "payer-pattern-fill",
                SelectionReason.OfflineFill => "offline-fill",
                SelectionReason.MisconfigurationFill => "misconfiguration-fill",
                _ => "unknown",
            };

        /// <summary>Of the fallbacks.</summary>
        public string EventName => "cp_" + reason.TrackingText.Replace('-', '_');
    }
}
