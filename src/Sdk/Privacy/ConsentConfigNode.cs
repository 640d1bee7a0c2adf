using Orlith.Serialization.JsonSchema;

namespace Orlith.Privacy;

/// <summary>The class that asks for each kind of consent.</summary>
public sealed class ConsentConfigNode : ConfigNode
{
    public override string Key => "consent";

    public List<ConsentTypeViewConfiguration> ConsentTypeViewConfigurations { get; set; } = [];
}

public sealed class ConsentTypeViewConfiguration
{
    public ConsentType ConsentType { get; set; }

    /// <summary>
    /// The full name of an <see cref="IConsentView"/>; empty if the player isn't asked for this kind.
    /// </summary>
    [TypeSelector(typeof(IConsentView))]
    public string ConsentViewTypeName { get; set; } = "";

    /// <summary>True to ask when the SDK starts.</summary>
    public bool AskForConsentAutomatically { get; set; }
}
