using Torvik.Conditions;

namespace Torvik.Town.Buildings;

/// <summary>
/// Offers one building after the other: its board, then the building, then a present from the town, and only then the
/// next board.
/// </summary>
public sealed class BuildingsInTurn : Component
{
    public required IReadOnlyList<BuildingPlot> Plots { get; init; }

    /// <summary>Met when the town begins to build.</summary>
    public required Condition Opens { get; init; }

    protected override void OnEnable()
    {
        Opens.ValueChanged += Refresh;
        foreach (var plot in Plots)
        {
            plot.Building.OnBuilt.Add(Refresh);
            plot.Thanks.Taken += Refresh;
        }
        Refresh();
    }

    protected override void OnDisable()
    {
        Opens.ValueChanged -= Refresh;
        foreach (var plot in Plots)
        {
            plot.Building.OnBuilt.Remove(Refresh);
            plot.Thanks.Taken -= Refresh;
        }
    }

    private void Refresh()
    {
        var isFree = Opens.IsMet;
        foreach (var (building, board, thanks) in Plots)
        {
            board.Active = isFree && !building.IsBuilt;
            thanks.GameObject.Active = isFree && building.IsBuilt && !thanks.IsTaken;
            isFree &= building.IsBuilt && thanks.IsTaken;
        }
    }
}

/// <param name="Board">The board with the price and a <see cref="BuildingFund"/>.</param>
/// <param name="Thanks">The present that the town leaves there for the player.</param>
public sealed record BuildingPlot(Building Building, GameObject Board, ThankYouBox Thanks);
