namespace Torvik.Multiplayer;

/// <summary>1 while there is a place that the bot could take over.</summary>
public sealed class PlaceToTakeConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) =>
        FindPlaceToTake.Choose(BotOf(gameObject)) is null ? 0 : 1;
}
