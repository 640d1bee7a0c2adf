namespace Orlith.InAppPurchases.Configuration;

public sealed class InAppPurchasesServiceConfigNode : ConfigNode
{
    public override string Key => "iapsService";

    /// <summary>Full names of the stores' interfaces. The first store sells unless another one is named.</summary>
    [ProviderInterfaceSelector]
    public List<string> ProviderOrder { get; set; } = [];

    /// <summary>
    /// True if everything is sold by a simulated store that a tester controls. Never use it in a released game.
    /// </summary>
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
