namespace Kits;

/// <summary>The parts of a switch that move when it is thrown.</summary>
public sealed record SwitchLook(GameObject Knob, Image Bar);
