namespace Kits;

/// <summary>What moves when a switch is thrown.</summary>
public sealed record SwitchLook(GameObject Knob, Image Bar);
