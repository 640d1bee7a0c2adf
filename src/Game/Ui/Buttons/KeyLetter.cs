namespace Torvik.Ui;

/// <summary>Writes the letter of a key in the way of the player's own keyboard, as keyboards differ.</summary>
public sealed class KeyLetter : Component
{
    public required Key Key { get; init; }

    protected override void OnEnable() => GetInChildren<Label>(inactive: true)!.Text = InputState.Current.ReadKey(Key);
}
