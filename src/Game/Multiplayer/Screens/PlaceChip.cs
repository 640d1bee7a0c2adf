namespace Torvik.Multiplayer;

/// <summary>Shows whose a place is, and how much of it another side has taken over.</summary>
public sealed class PlaceChip : Component, IShows<PlaceView>
{
    private PlaceView? _shown;

    /// <summary>The ground, in the owner's colour.</summary>
    public required Image Ground { get; init; }

    /// <summary>A ring that goes round, in the colour of the side that takes the place over.</summary>
    public required Image Ring { get; init; }
    public required IReadOnlyList<GameObject> Levels { get; init; }
    public required Func<int?, Color> ColorOf { get; init; }

    public void Show(PlaceView place)
    {
        if (place == _shown)
            return;
        if (_shown is not null && place.Owner != _shown.Owner)
            Transform.ShakeScale(.5f, strength: .4f);
        _shown = place;
        Ground.Color = ColorOf(place.Owner);
        Ring.Color = ColorOf(place.Taker);
        Ring.Amount = place.Taken;
        for (var i = 0; i < Levels.Count; i++)
            Levels[i].Active = i < place.Level;
    }
}
