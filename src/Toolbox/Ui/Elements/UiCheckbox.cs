namespace Torvik.Ui;

/// <summary>A row of buttons of which one is chosen. <see cref="UiElement.IntValue"/> is its number, from 0.</summary>
public sealed class UiCheckbox : UiElement
{
    public UiCheckbox() => MyType = UiType.ButtonsOr;

    public required IReadOnlyList<Button> Buttons { get; init; }

    /// <summary>The picture of each button that can still be chosen.</summary>
    public required Sprite Selected { get; init; }

    /// <summary>The picture of the chosen button.</summary>
    public required Sprite Unselected { get; init; }

    public void Clicked(int index)
    {
        for (var i = 0; i < Buttons.Count; i++)
            Buttons[i].Need<Image>().Sprite = i == index ? Unselected : Selected;
        IntValue = index;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < Buttons.Count; i++)
        {
            var index = i;
            Buttons[i].Clicked.Add(() => Clicked(index));
        }
        Clicked(IntValue);
    }
}
