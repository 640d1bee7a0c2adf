namespace Torvik.Multiplayer;

/// <summary>Lets the player choose a name. The choice only counts once he keeps it.</summary>
public sealed class ChangeNameView : Component
{
    public required InputField NameField { get; init; }

    /// <summary>Can't be pressed as long as there is no name.</summary>
    public required Button KeepButton { get; init; }

    /// <summary>Names to choose from by chance.</summary>
    public required IReadOnlyList<string> Ideas { get; init; }

    /// <summary>The name as others would see it.</summary>
    public string NickName => PlayerName.Clean(NameField.Text);

    public void Begin(string name)
    {
        NameField.SetSilently(name);
        ValidateInput(name);
    }

    /// <summary>Draws a name, for players who have no keys to type on, or no idea.</summary>
    public void DrawName()
    {
        var others = Ideas.Where(name => name != NameField.Text).ToArray();
        NameField.Text = Dice.Pick(others);
    }

    protected override void OnCreate() => NameField.Changed.Add(ValidateInput);

    private void ValidateInput(string text) => KeepButton.IsInteractable = PlayerName.Clean(text).Length > 0;
}
