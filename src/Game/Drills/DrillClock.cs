using Torvik.Followers;
using Torvik.Hero;
using Torvik.Localization;
using Velmora.Levels.LevelChunks;

namespace Torvik.Drills;

/// <summary>Shows a player on the course the seconds and the number of the chunk.</summary>
public sealed class DrillClock : Component
{
    private int _shownTime = -1;
    private int _shownChunk = -1;

    public required GameObject Plate { get; init; }
    public required Label ChunkText { get; init; }
    public required Label TimeText { get; init; }

    /// <summary>The bar for the way through the chunk.</summary>
    public required FillProgress Way { get; init; }

    protected override void OnCreate() => Plate.Active = false;

    protected override void OnFrame()
    {
        var course = FireDrill.Instance is { Level: not null } ? LevelChunksManager.Instance : null;
        Plate.Active = course is not null;
        if (course is null)
        {
            // The next level may have another number of chunks.
            _shownChunk = -1;
            return;
        }

        var time = (int)(FireDrill.Instance!.Elapsed * 10);
        if (time != _shownTime)
            TimeText.Text = string.Create(NumberText.Format, $"{time / 10f:0.0}");
        Way.Target = PlayerFacade.Instance?.Transform;
        (Way.Start, Way.End) = (course.CurrentChunk?.Transform, course.CurrentChunk?.ChunkFinish.Transform);
        if (course.CurrentChunkIndex != _shownChunk)
            ChunkText.Text = $"{course.CurrentChunkIndex + 1}/{course.Chunks.Count}";
        (_shownTime, _shownChunk) = (time, course.CurrentChunkIndex);
    }
}
