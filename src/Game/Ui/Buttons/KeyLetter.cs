namespace Torvik.Ui;

/// <summary>Writes on a sign what stands on the player's own key, as keyboards differ.</summary>
public sealed class KeyLetter : Component
{
    public required Key Key { get; init; }

    protected override void OnEnable() => GetInChildren<Label>(inactive: true)!.Text = InputState.Current.ReadKey(Key);
}
