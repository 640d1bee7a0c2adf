namespace Torvik.Items;

/// <summary>A piece of ore that can fly into a backpack and be carried there.</summary>
public interface IOrePiece
{
    Transform Transform { get; }

    /// <summary>What it is a piece of; all pieces of one kind share the asset.</summary>
    ConfigAsset Kind { get; }

    string Icon { get; }

    /// <summary>What it sells for, fixed when it was picked up.</summary>
    int Price { get; set; }

    /// <summary>The difficulty in which it was picked up; 0 is the normal one.</summary>
    int DifficultyOnPicked { get; set; }

    /// <summary>Its number on the way into the backpack.</summary>
    int FlyIndex { get; }

    bool IsShown { get; set; }

    /// <summary>From where it lies: a little later, for today's price.</summary>
    void PickUp(IResourceFlyingTarget target);

    /// <summary>Back to where it came from.</summary>
    void Dispose();

    /// <summary>Ends the flight and disposes.</summary>
    void Stop();

    /// <summary>Lets it lie about as a thing of its own.</summary>
    void SetFree();
}
