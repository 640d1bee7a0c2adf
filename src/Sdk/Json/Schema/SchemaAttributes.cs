namespace Orlith.Serialization.JsonSchema;

public sealed class JsonTitleAttribute(string title) : JsonSchemaAttribute("title", title);

public sealed class JsonDescriptionAttribute(string description) : JsonSchemaAttribute("description", description);

/// <summary>How prominent the member is in an editor.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class JsonDisplayFidelityAttribute(DisplayFidelityLevel value)
    : JsonSchemaAttribute("displayFidelityLevel", (int)value);

public enum DisplayFidelityLevel
{
    All,
    Default,
    Advanced,
    Basic,
}

/// <summary>
/// Keeps the remote service from changing the member. Otherwise a change could make it impossible to change it back.
/// </summary>
public sealed class JsonDisableRemoteChangesAttribute() : JsonSchemaAttribute("disableRemoteChanges", true);

public sealed class JsonMinimumAttribute(float value, bool exclusive = false)
    : JsonMultiPropertyAttribute(exclusive ? "exclusiveMinimum" : "minimum", value);

public sealed class JsonMaximumAttribute(float value, bool exclusive = false)
    : JsonMultiPropertyAttribute(exclusive ? "exclusiveMaximum" : "maximum", value);

public sealed class JsonMultipleOfAttribute(float value) : JsonMultiPropertyAttribute("multipleOf", value)
{
    public override bool Validate(Type fieldType) => Value > 0;
}

/// <summary>The lowest value that the remote service may try when it looks for the best one by itself.</summary>
public sealed class JsonAlgorithmMinimumAttribute(float value, bool exclusive = false)
    : JsonMultiPropertyAttribute(exclusive ? "algorithmExclusiveMinimum" : "algorithmMinimum", value);

/// <inheritdoc cref="JsonAlgorithmMinimumAttribute"/>
public sealed class JsonAlgorithmMaximumAttribute(float value, bool exclusive = false)
    : JsonMultiPropertyAttribute(exclusive ? "algorithmExclusiveMaximum" : "algorithmMaximum", value);

/// <summary>How far from the value of this document the service may go.</summary>
public sealed class JsonAlgorithmDeviationAttribute(float value)
    : JsonMultiPropertyAttribute("algorithmDeviation", value);

/// <inheritdoc cref="JsonAlgorithmDeviationAttribute"/>
public sealed class JsonAlgorithmPercentageDeviationAttribute(float value)
    : JsonMultiPropertyAttribute("algorithmPercentageDeviation", value);

public sealed class JsonMinLengthAttribute(int minLength) : JsonStringMultiPropertyAttribute("minLength", minLength);

public sealed class JsonMaxLengthAttribute(int maxLength) : JsonStringMultiPropertyAttribute("maxLength", maxLength);

/// <param name="pattern">A regular expression.</param>
public sealed class JsonPatternAttribute(string pattern) : JsonStringMultiPropertyAttribute("pattern", pattern);

/// <summary>Marks a text of several lines.</summary>
public sealed class JsonTextAreaAttribute() : JsonStringMultiPropertyAttribute("textArea", true);
