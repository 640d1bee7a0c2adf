namespace Engine;

/// <summary>Marks immutable data that Clone shares instead of copying: clips, controllers, rigs.</summary>
public interface ISharedData;
