namespace Torvik.Multiplayer;

/// <summary>Lets the player choose a name. Nothing counts before it is kept.</summary>
public sealed class ChangeNameView : Component
{
    public required InputField NameField { get; init; }

    /// <summary>Rests as long as there is no name.</summary>
    public required Button KeepButton { get; init; }

    /// <summary>To draw names from.</summary>
    public required IReadOnlyList<string> Ideas { get; init; }

    /// <summary>As others would see it.</summary>
    public string NickName => PlayerName.Clean(NameField.Text);

    public void Begin(string name)
    {
        NameField.SetSilently(name);
        ValidateInput(name);
    }

    /// <summary>For whoever has no keys to type on, or no idea.</summary>
    public void DrawName()
    {
        var others = Ideas.Where(name => name != NameField.Text).ToArray();
        NameField.Text = Dice.Pick(others);
    }

    protected override void OnCreate() => NameField.Changed.Add(ValidateInput);

    private void ValidateInput(string text) => KeepButton.IsInteractable = PlayerName.Clean(text).Length > 0;
}
