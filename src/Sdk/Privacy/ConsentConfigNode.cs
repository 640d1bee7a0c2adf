using Orlith.Serialization.JsonSchema;

namespace Orlith.Privacy;

/// <summary>Which class asks for which kind of consent.</summary>
public sealed class ConsentConfigNode : ConfigNode
{
    public override string Key => "consent";

    public List<ConsentTypeViewConfiguration> ConsentTypeViewConfigurations { get; set; } = [];
}

public sealed class ConsentTypeViewConfiguration
{
    public ConsentType ConsentType { get; set; }

    /// <summary>Full name of an <see cref="IConsentView"/>; empty if nobody asks for this kind.</summary>
    [TypeSelector(typeof(IConsentView))]
    public string ConsentViewTypeName { get; set; } = "";

    /// <summary>When the SDK starts.</summary>
    public bool AskForConsentAutomatically { get; set; }
}
