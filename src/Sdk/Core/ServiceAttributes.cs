namespace Orlith;

/// <summary>
/// Names services that must exist exactly once and are initialised before this one. A service without this attribute
/// comes after all configurable ones; an empty list means that it needs nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RequiredServicesAttribute(params Type[] types) : Attribute
{
    public IReadOnlyList<Type> Types => types;
}

/// <summary>Names services that are initialised before this one if they exist.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitializeAfterServicesAttribute(params Type[] types) : Attribute
{
    public IReadOnlyList<Type> Types => types;
}

/// <summary>Marks the interface by which other code knows a service.</summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class ServiceIdentifyingTypeAttribute : Attribute;

/// <summary>Marks a service whose class the configuration may choose.</summary>
/// <param name="typeKey">The path of the class name in the configuration.</param>
/// <param name="defaultType">The class when the configuration names none.</param>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class ServiceTypeKeyAttribute(string typeKey, string defaultType = "") : Attribute
{
    public string TypeKey => typeKey;
    public string DefaultType => defaultType;
}

/// <summary>Tells whether the SDK can do without the service.</summary>
[AttributeUsage(AttributeTargets.Interface | AttributeTargets.Class, Inherited = false)]
public sealed class ServiceInitializationConfigurationAttribute : Attribute
{
    public bool FailCoreInitializationOnServiceInitializationFail { get; init; }
}
