using Oskel;
using Torvik.Cameras;
using Torvik.Dialogues;
using Torvik.Hero;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Relics;

/// <summary>
/// Shows a part of a relic that was just found: the world darkens, and the part comes in front of the player's eyes.
/// </summary>
public sealed class RelicShowUi : MonoSingleton<RelicShowUi>
{
    private const float Darkness = .8f;
    private const float SecondsToCome = 1.6f;
    private const float SecondsToPack = .45f;

    /// <summary>Seconds after which the player gets the part even if he hasn't pressed the button.</summary>
    private const float LongestShow = 9;
    private const float Distance = 5;

    /// <summary>
    /// Degrees by which the part sways to both sides, and by which it leans forward. Seen from the edge, paper is only
    /// a line and a sole only a board.
    /// </summary>
    private const float Sway = 35;
    private const float Lean = 40;

    private const float SecondsToLight = .5f;

    /// <summary>How far above the middle of the picture the part is shown, to leave room for the button.</summary>
    private const float Above = .35f;

    /// <summary>How far the shine is behind the part. In front of it, it would bleach its colours.</summary>
    private const float Behind = 2;

    private readonly MeshRenderer _look = new() { CastsShadow = false };
    private GameObject _shown = null!;
    private Vector3 _from;
    private float _time;
    private Action? _obtain;
    private LookChange? _light;

    public required UiAnimState State { get; init; }
    public required Button ObtainButton { get; init; }
    public required Label NameText { get; init; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    /// <summary>The shine, which moves along with the part.</summary>
    public required GameObject Shine { get; init; }

    public bool IsShown => _obtain != null;

    /// <param name="from">Where the part lay.</param>
    /// <param name="obtained">Called when the player has taken the part.</param>
    public void PassMeObjectToShow(
        FullRelicTemplate relic,
        RelicPartTemplate part,
        Vector3 from,
        Action<RelicPartTemplate> obtained
    )
    {
        if (IsShown)
            return;

        _obtain = () => obtained(part);
        (_from, _time) = (from, 0);
        _look.Model = part.Model;
        _shown.Active = true;
        _shown.Transform.LocalScale = Vector3.One;
        Place();
        NameText.Text = LocalizationController.GetString(relic.Id);
        PlayerFacade.Instance?.Films.Lock(this);
        CameraFadeSprite.Instance?.FadeIn(Darkness);
        SpeechBubble.Silence();
        _light = Looks.Change(InPlainLight, SecondsToLight);
        Sound.OrNull()?.PlaySound();
        State.ChangeAndRegister();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _shown = new GameObject("Relic", active: false) { _look, Shine };
        GameObject.Add(_shown);
        ObtainButton.Clicked.Add(Obtain);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (IsShown)
            Obtain();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (!IsShown)
            return;

        Place();
        if (_time > LongestShow)
            Obtain();
    }

    private void Place()
    {
        if (Camera.Main is not { } camera)
            return;

        _time += Time.Delta;
        var eye = camera.Transform;
        var stage = eye.Position + eye.Forward * Distance + eye.Up * Above;
        var part = Easing.Apply(Math.Clamp(_time / SecondsToCome, 0, 1), Ease.OutCubic);
        _shown.Transform.Position = Vector3.Lerp(_from, stage, part);
        _shown.Transform.Rotation = eye.Rotation * Angles.ToRotation(new(Lean, 180 + MathF.Sin(_time) * Sway, 0));
        Shine.Transform.Position = _shown.Transform.Position + eye.Forward * Behind;
    }

    /// <summary>
    /// Replaces the colours of the place's light by plain ones, so that a relic looks the same everywhere.
    /// </summary>
    private static SceneLook InPlainLight(SceneLook look) =>
        look with
        {
            SunColor = new(.8f),
            Sky = new(.5f),
            Ground = new(.3f),
            Rim = new(.4f),
        };

    private void Obtain()
    {
        if (_obtain is not { } obtain)
            return;

        _obtain = null;
        obtain();
        State.ChangeToPreviousState();
        CameraFadeSprite.Instance?.FadeOut();
        _light?.Undo(SecondsToLight);
        _shown.Transform.ScaleTo(0, SecondsToPack).SetEase(Ease.InBack).OnComplete(() => _shown.Active = false);
        if (PlayerFacade.Instance is not { } player)
            return;

        _shown.Transform.MoveTo(player.Transform.Position + Vector3.UnitY, SecondsToPack).SetEase(Ease.InQuad);
        player.Films.Unlock(this);
    }
}
