namespace Orlith.InAppPurchases.Configuration;

public sealed class InAppPurchasesServiceConfigNode : ConfigNode
{
    public override string Key => "iapsService";

    /// <summary>Full names of the stores' interfaces; the first store sells unless another one is named.</summary>
    [ProviderInterfaceSelector]
    public List<string> ProviderOrder { get; set; } = [];

    /// <summary>Everything is sold by a store that a tester leads. Never in a released game.</summary>
    public bool UseSimulatedProviderOnDevice { get; set; }

    public override IEnumerable<ValidationResult> ValidatePrebuild()
    {
        if (UseSimulatedProviderOnDevice)
            yield return new(
                ValidationSeverity.Warning,
                "'useSimulatedProviderOnDevice' is set to true. Disable before release."
            );
    }
}
