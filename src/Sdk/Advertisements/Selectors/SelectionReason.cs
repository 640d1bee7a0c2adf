namespace Orlith.Advertisements.Selectors;

/// <summary>Why an advertisement for a game of the studio was shown.</summary>
public enum SelectionReason
{
    CrossPromoNotSelected,

    /// <summary>No other provider has ever had one.</summary>
    PreFill,

    /// <summary>No other provider had one this time.</summary>
    NoFill,

    /// <summary>The others would have paid too little.</summary>
    EcpmFill,
    PatternFill,
    PayerPatternFill,

    /// <summary>The player has no network.</summary>
    OfflineFill,

    /// <summary>The pattern names a provider that isn't there.</summary>
    MisconfigurationFill,
}

public static class SelectionReasonExtensions
{
    extension(SelectionReason reason)
    {
        /// <summary>True if another provider should have shown one.</summary>
        public bool IsFallbackFill =>
            reason
                is SelectionReason.PreFill
                    or SelectionReason.NoFill
                    or SelectionReason.OfflineFill
                    or SelectionReason.MisconfigurationFill;

        /// <summary>The text that goes with the advertisement.</summary>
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

        /// <summary>The name of the event that reports such a case.</summary>
        public string EventName => "cp_" + reason.TrackingText.Replace('-', '_');
    }
}
