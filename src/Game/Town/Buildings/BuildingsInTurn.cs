using Torvik.Conditions;

namespace Torvik.Town.Buildings;

/// <summary>
/// Offers one building after the other: its board, then the building, then the town's thanks, and only then the next board.
/// </summary>
public sealed class BuildingsInTurn : Component
{
    public required IReadOnlyList<BuildingPlot> Plots { get; init; }

    /// <summary>Before this is met, the town has nothing to build.</summary>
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

/// <param name="Board">With price and <see cref="BuildingFund"/>.</param>
/// <param name="Thanks">What the town leaves there for whoever paid.</param>
public sealed record BuildingPlot(Building Building, GameObject Board, ThankYouBox Thanks);
