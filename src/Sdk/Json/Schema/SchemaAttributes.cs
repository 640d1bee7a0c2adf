namespace Orlith.Serialization.JsonSchema;

public sealed class JsonTitleAttribute(string title) : JsonSchemaAttribute("title", title);

public sealed class JsonDescriptionAttribute(string description) : JsonSchemaAttribute("description", description);

/// <summary>How prominent it is in an editor.</summary>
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

/// <summary>The remote service must leave it alone: without it there would be no way back.</summary>
public sealed class JsonDisableRemoteChangesAttribute() : JsonSchemaAttribute("disableRemoteChanges", true);

public sealed class JsonMinimumAttribute(float value, bool exclusive = false)
    : JsonMultiPropertyAttribute(exclusive ? "exclusiveMinimum" : "minimum", value);

public sealed class JsonMaximumAttribute(float value, bool exclusive = false)
    : JsonMultiPropertyAttribute(exclusive ? "exclusiveMaximum" : "maximum", value);

public sealed class JsonMultipleOfAttribute(float value) : JsonMultiPropertyAttribute("multipleOf", value)
{
    public override bool Validate(Type fieldType) => Value > 0;
}

/// <summary>How far the remote service may go when it looks for the best value by itself.</summary>
public sealed class JsonAlgorithmMinimumAttribute(float value, bool exclusive = false)
    : JsonMultiPropertyAttribute(exclusive ? "algorithmExclusiveMinimum" : "algorithmMinimum", value);

/// <inheritdoc cref="JsonAlgorithmMinimumAttribute"/>
public sealed class JsonAlgorithmMaximumAttribute(float value, bool exclusive = false)
    : JsonMultiPropertyAttribute(exclusive ? "algorithmExclusiveMaximum" : "algorithmMaximum", value);

/// <summary>How far from the value of this document it may go.</summary>
public sealed class JsonAlgorithmDeviationAttribute(float value)
    : JsonMultiPropertyAttribute("algorithmDeviation", value);

/// <inheritdoc cref="JsonAlgorithmDeviationAttribute"/>
public sealed class JsonAlgorithmPercentageDeviationAttribute(float value)
    : JsonMultiPropertyAttribute("algorithmPercentageDeviation", value);

public sealed class JsonMinLengthAttribute(int minLength) : JsonStringMultiPropertyAttribute("minLength", minLength);

public sealed class JsonMaxLengthAttribute(int maxLength) : JsonStringMultiPropertyAttribute("maxLength", maxLength);

/// <param name="pattern">A regular expression.</param>
public sealed class JsonPatternAttribute(string pattern) : JsonStringMultiPropertyAttribute("pattern", pattern);

/// <summary>A text of several lines.</summary>
public sealed class JsonTextAreaAttribute() : JsonStringMultiPropertyAttribute("textArea", true);
