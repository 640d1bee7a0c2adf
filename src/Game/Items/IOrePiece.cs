namespace Torvik.Items;

/// <summary>A piece of ore that can fly into a backpack and be carried there.</summary>
public interface IOrePiece
{
    Transform Transform { get; }

    /// <summary>The kind of ore; all pieces of one kind share the asset.</summary>
    ConfigAsset Kind { get; }

    string Icon { get; }

    /// <summary>Its price, which is fixed when it is picked up.</summary>
    int Price { get; set; }

    /// <summary>The difficulty in which it was picked up; 0 is the normal one.</summary>
    int DifficultyOnPicked { get; set; }

    /// <summary>The number that it gets on its way into the backpack.</summary>
    int FlyIndex { get; }

    bool IsShown { get; set; }

    /// <summary>Sends a piece that lies about to a backpack, a little later, for the present price.</summary>
    void PickUp(IResourceFlyingTarget target);

    /// <summary>Gives it back to its pool.</summary>
    void Dispose();

    /// <summary>Ends the flight and gives it back.</summary>
    void Stop();

    /// <summary>Lets it lie about as an object of its own.</summary>
    void SetFree();
}
