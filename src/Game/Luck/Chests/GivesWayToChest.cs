namespace Torvik.Luck;

/// <summary>
/// Hides objects that a chest's window would cover in part. Other windows do that by the mode of the screen, but beside
/// this one the play goes on, and so do the keys.
/// </summary>
public sealed class GivesWayToChest : Component
{
    private const float Haste = 5;

    private readonly CanvasGroup _group = new();

    protected override void OnCreate() => GameObject.Add(_group);

    protected override void OnFrame()
    {
        var isFree = ChestPanel.Instance is not { IsOpen: true };
        _group.Alpha = Numbers.MoveTowards(_group.Alpha, isFree ? 1 : 0, Haste * Time.Delta);
        _group.TakesPointer = isFree;
    }
}
