/*
 * Builds the window in which a player picks a name and a picture, and reports the choice through a
 * page. Build sets up the canvas and page; Ask fills it for the face in question. Two views hold
 * the choice while the window is open, one for the name and one for the picture, and the button to
 * keep it reads both when pressed.
 */
using Torvik.Multiplayer;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Matches;

/// <summary>Asks the player for a name and a picture that the others will see.</summary>
public static class FaceWindow
{
    /// <summary>
    /// Three rows fill the well's height: 3 * 88 + 2 * 9 + 2 * 12 = 306.
    /// </summary>
    private const float ChoiceSize = 88;

    /// <param name="page">Show it who the player is now. It answers with who he wants to be, or null.</param>
    public static GameObject Build(out Page<FaceQuestion, PlayerFace?> page)
    {
        // Kept in a local too, since a lambda can't capture an out parameter.
        var shown = page = new Page<FaceQuestion, PlayerFace?>();
        return Canvas("Face", CanvasLevels.Windows, NarrowScreen)[
            shown.Part(static question => question.Face, face => Ask(shown, face))
        ]
            .With(shown);
    }

    private static GameObject Ask(Page<FaceQuestion, PlayerFace?> page, PlayerFace face)
    {
        // Null tells the listener that the player closed the window without a choice.
        var close = IconButton("close", Palette.Red, 50, () => page.Wish(null));
        var picture = Faces.Picture(face, 176).At(At.TopLeft, 42, 92).Center();
        var name = Form.Input("", 184, maxLength: PlayerName.Longest).At(At.TopLeft, 22, 296);
        var keep = LocalizedButton("match_keep_face", Palette.Green).Size(290, 68).At(At.Bottom, 0, 22);
        // One frame for each avatar, at the index of its number. The array goes both to the view
        // and into the grid, so both must see the same objects in the same order.
        var frames = Enumerable
            .Range(0, Portraits.AvatarCount)
            .Select(static _ => Icon(Panels.Selection, 0).Fill(3))
            .ToArray();
        var names = new ChangeNameView
        {
            NameField = name.Need<InputField>(),
            KeepButton = keep.Need<Button>(),
            Ideas = NightNames.All,
        };
        var pictures = new ChangeAvatarView
        {
            Picture = picture.Need<Image>(),
            Draw = Portraits.Avatar,
            Frames = frames,
        };
        // Name and picture are read at the press, not now, when neither has been filled in.
        keep.Need<Button>().Clicked.Add(() => page.Wish(new(names.NickName, pictures.Selected, IsMe: true)));
        var whole = Box()
            .Fill()[
                Veil,
                WindowFrames.Dialog("match_who", Palette.Blue, 700, 512, close)[
                    Light(Panels.Rays, 270, Palette.Sunbeam.WithAlpha(0.5f)).At(At.TopLeft, -5, 45).Center().Turns(8),
                    picture,
                    name,
                    IconButton("dice", Palette.Purple, 46, names.DrawName).At(At.TopLeft, 212, 294),
                    Image(Panels.Well).Size(404, 306).At(At.TopRight, 22, 82)[
                        Grid(ChoiceSize, ChoiceSize, 9, (13, 12, 13, 12), columns: 4).Fill()[
                            frames.Select((frame, number) => Choice(number, frame, pictures))
                        ]
                    ],
                    keep
                ]
            ]
            .With(names)
            .With(pictures)
            .WithKeys(close.Need<Button>(), first: keep.Need<Button>());
        // Comes last, once the views have their fields and frames: the player starts from the face
        // he has now.
        names.Begin(face.Name);
        pictures.Select(face.Avatar);
        return whole;
    }

    /// <summary>
    /// The number picks the avatar shown and is what Select gets, so it must stay the frame's
    /// index.
    /// </summary>
    private static GameObject Choice(int number, GameObject frame, ChangeAvatarView pictures) =>
        Box().OnClick(() => pictures.Select(number))[frame, Icon(Portraits.Avatar(number), 0).Fill(4)];
}
