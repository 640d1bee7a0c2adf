namespace Torvik.Skills;

/// <summary>Places the belt on the side of the picture that suits the player's hands.</summary>
public sealed class BeltSide : Component
{
    private const int Left = 0;
    private const int Right = 1;

    private readonly IDataProperty<int> _saved = Saved;
    private bool? _isLeft;

    public static bool IsLeft
    {
        get => Saved.Value == Left;
        set => Saved.Value = value ? Left : Right;
    }

    /// <summary>Places the object on the left (true) or on the right.</summary>
    public required Action<GameObject, bool> Place { get; init; }

    private static IDataProperty<int> Saved => DataSaveManager.Instance.GetProperty("Skills_Side", Right);

    protected override void OnEnable() => Look();

    protected override void OnFrame() => Look();

    private void Look()
    {
        var isLeft = _saved.Value == Left;
        if (_isLeft == isLeft)
            return;
        _isLeft = isLeft;
        Place(GameObject, isLeft);
    }
}
