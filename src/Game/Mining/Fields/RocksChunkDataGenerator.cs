namespace Torvik.Mining;

/// <summary>Places the rocks of a chunk where there is cave ground.</summary>
public sealed class RocksChunkDataGenerator(RocksChunkLoader loader, uint mask)
{
    private const string GroundTag = "CaveGround";
    private const float RayHeight = 10;
    private const float RayLength = 15;

    /// <summary>True to place a rock everywhere.</summary>
    public bool NoRayCast { get; set; }

    public ChunkSerializedData GenerateChunkData(RocksChunkBase chunk)
    {
        var data = new ChunkSerializedData();
        foreach (var area in chunk.Areas)
            GenerateArea(chunk, area, data);
        return data;
    }

    private void GenerateArea(RocksChunkBase chunk, ChunkArea area, ChunkSerializedData data)
    {
        var templateIndex = 0;
        var right = area.Transform.Right * ChunkArea.BlockSize;
        var forward = area.Transform.Forward * ChunkArea.BlockSize;
        for (var i = 0; i < area.Width; i++)
        for (var j = 0; j < area.Height; j++)
        {
            var cell = area.Transform.Position + right * i + forward * j;
            if (!ShouldSpawnRock(cell))
                continue;

            data.AddRockData(CreateRockData(chunk, cell, templateIndex));
            templateIndex = (templateIndex + Dice.Range(1, 3)) % loader.RockPrefabsCount;
        }
    }

    /// <summary>
    /// Whether to place a rock. The first object below the place decides: anything that lies on the ground keeps rocks
    /// away.
    /// </summary>
    private bool ShouldSpawnRock(Vector3 cell) =>
        NoRayCast
        || Game.Current.Physics.Ray(cell + new Vector3(0, RayHeight, 0), -Vector3.UnitY, RayLength, mask)
            is { Tag: GroundTag };

    private RockSerializedData CreateRockData(RocksChunkBase chunk, Vector3 cell, int templateIndex) =>
        new(
            chunk.Transform.ToLocalPoint(cell),
            Dice.Range(0, 360),
            loader.GetPrefabPartsCount(templateIndex),
            templateIndex,
            chunk.RockSettings.GetFinalHealth()
        );
}
