using Orlith.TesterGUI;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.DevTools.Testing;

/// <summary>The controls of a testing scene, at the right of the picture. F9 hides them.</summary>
public abstract class TestingPanel : Component, IOverlay
{
    private const float Width = 290;
    private const float Margin = 12;

    private bool _isHidden;
    private bool _isImmortal = true;

    /// <summary>The scene to which the player goes back.</summary>
    public required string MainScene { get; init; }

    public bool TakesInput => false;

    /// <summary>The height of all controls, in units of the painter.</summary>
    protected abstract float Height { get; }

    public void Draw(IOverlayPainter painter)
    {
        if (_isHidden)
            return;

        var screen = painter.Screen;
        var bottom = MathF.Min(Margin + Height, screen.Y - Margin);
        painter.BeginWindow(
            "Testing",
            new Area(screen.X - Margin - Width, Margin, screen.X - Margin, bottom),
            UIStyles.Backdrop.WithAlpha(.85f)
        );
        painter.BeginPart("controls", default);
        painter.Text(GameObject.Name, UIStyles.NormalColor, LineLook.Heading);
        painter.Text("F9 hides all this, and brings it back.", UIStyles.DimColor, LineLook.Small);
        DrawControls(painter);
        if (painter.Toggle("The player is immortal", ref _isImmortal))
            Game.Current.Post(ProtectPlayer);
        painter.Skip(4);
        if (painter.Button("Back to the game"))
            Game.Current.Post(() => LoadSceneButton.Load(MainScene));
        painter.EndPart();
        painter.EndWindow();
    }

    /// <summary>Draws the controls. Their effects wait for the next frame.</summary>
    protected abstract void DrawControls(IOverlayPainter painter);

    /// <returns>The choice that was just made; null in most frames.</returns>
    protected static int? Choose(IOverlayPainter painter, string name, IReadOnlyList<string> choices, int chosen)
    {
        painter.Text(name, UIStyles.DimColor, LineLook.Small);
        painter.Begin(name.GetHashCode(StringComparison.Ordinal));
        var hasChanged = painter.Choice(choices, ref chosen);
        painter.End();
        return hasChanged ? chosen : null;
    }

    protected override void OnEnable() => Overlays.Current.Show(this);

    protected override void OnDisable() => Overlays.Current.Hide(this);

    protected override void OnStart() => ProtectPlayer();

    protected override void OnFrame()
    {
        if (!InputState.Current.Keys.WasPressed(Key.F9))
            return;
        _isHidden = !_isHidden;
        // The button that opens the overlay would be in each picture, too.
        Game.Current.Scenes.Find<OpenTesterGUIButton>(inactive: true)?.GameObject.Parent?.Active = !_isHidden;
    }

    private void ProtectPlayer() => PlayerFacade.Instance?.Hittable.SetInvincibility(_isImmortal);
}
