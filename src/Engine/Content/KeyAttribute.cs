namespace Engine;

/// <summary>
/// Gives a template or asset another key than its member's name: <c>[Key("Configs/LayerConfig")]</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class KeyAttribute(string key) : Attribute
{
    public string Key => key;
}
