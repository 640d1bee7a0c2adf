namespace Torvik.Multiplayer;

/// <summary>Lets the player choose a picture. The choice only counts once he keeps it.</summary>
public sealed class ChangeAvatarView : Component
{
    /// <summary>The chosen picture, large.</summary>
    public required Image Picture { get; init; }

    /// <summary>Makes the picture of a number.</summary>
    public required Func<int, Sprite> Draw { get; init; }

    /// <summary>A frame round each picture that can be chosen.</summary>
    public required IReadOnlyList<GameObject> Frames { get; init; }

    [Runtime]
    public int Selected { get; private set; }

    public void Select(int avatar)
    {
        Selected = avatar;
        Picture.Sprite = Draw(avatar);
        for (var i = 0; i < Frames.Count; i++)
            Frames[i].Active = i == avatar;
        if (IsActive)
            Picture.Transform.ShakeScale(.35f, strength: .25f);
    }
}
