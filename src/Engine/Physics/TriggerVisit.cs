namespace Engine;

/// <summary>A collider inside a trigger, in the life in which it entered.</summary>
internal readonly record struct TriggerVisit(Collider Collider, int Life);
