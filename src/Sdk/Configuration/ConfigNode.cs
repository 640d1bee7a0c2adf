using System.Runtime.Serialization;

namespace Orlith;

/// <summary>The typed settings of one module, read from the subtree of the configuration that its key names.</summary>
public abstract class ConfigNode : IDeserializationCallback
{
    /// <summary>Raised after a patch has changed this object's values.</summary>
    public event Action? UpdatedExternally;

    public abstract string Key { get; }

    /// <summary>False for settings that must not change while they are in use.</summary>
    public virtual bool WantsExternalUpdates => true;

    /// <summary>Repairs impossible values. Called whenever they were read or changed remotely.</summary>
    /// <returns>Whether anything was changed.</returns>
    public virtual bool Validate() => false;

    /// <summary>The values that must not reach players this way. A test checks everything that is released.</summary>
    public virtual IEnumerable<ValidationResult> ValidatePrebuild() => [];

    /// <summary>Called once the values have been read.</summary>
    public virtual void OnDeserialization(object? sender) { }

    protected virtual void OnContentExternallyUpdated() { }

    internal void RaiseUpdatedExternally()
    {
        Validate();
        OnContentExternallyUpdated();
        Listeners.Tell(UpdatedExternally);
    }
}

/// <summary>Settings whose key is the full name of their class.</summary>
public abstract class JsonConfigNode : ConfigNode
{
    public sealed override string Key => GetType().FullName!;
}
