namespace Torvik.Multiplayer;

/// <summary>Lets the player choose a name and a picture. Nothing counts before it is kept.</summary>
public sealed class FacePicker : Component
{
    private int _avatar;

    public required InputField NameField { get; init; }

    /// <summary>The chosen picture, large.</summary>
    public required Image Picture { get; init; }

    /// <summary>The picture of a number.</summary>
    public required Func<int, Sprite> Draw { get; init; }

    /// <summary>A frame round each picture that can be chosen.</summary>
    public required IReadOnlyList<GameObject> Frames { get; init; }

    /// <summary>Rests as long as there is no name.</summary>
    public required Button KeepButton { get; init; }

    /// <summary>To draw names from.</summary>
    public required IReadOnlyList<string> Ideas { get; init; }

    /// <summary>What others would see.</summary>
    public PlayerFace Face => new(PlayerName.Clean(NameField.Text), _avatar, IsMe: true);

    public void Begin(PlayerFace face)
    {
        NameField.SetSilently(face.Name);
        Choose(face.Avatar);
        Check(face.Name);
    }

    public void Choose(int avatar)
    {
        _avatar = avatar;
        Picture.Sprite = Draw(avatar);
        for (var i = 0; i < Frames.Count; i++)
            Frames[i].Active = i == avatar;
        if (IsActive)
            Picture.Transform.ShakeScale(.35f, strength: .25f);
    }

    /// <summary>For whoever has no keys to type on, or no idea.</summary>
    public void DrawName()
    {
        var others = Ideas.Where(name => name != NameField.Text).ToArray();
        NameField.Text = others[Random.Shared.Next(others.Length)];
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        NameField.Changed.Add(Check);
    }

    private void Check(string name) => KeepButton.IsInteractable = PlayerName.Clean(name).Length > 0;
}
