using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Hero.Healing;

/// <summary>
/// The cup of tea on the screen. The player drinks it by a tap or its key; an empty one opens the nurse's wares.
/// </summary>
public sealed class HealButtonController : UIButton
{
    private readonly InputAction _key = new("Drink Tea") { Key.Q, PadButton.West };

    private TeaFlask? _flask;
    private TimeScaleRequest? _stillness;
    private int _shownCups = -1;
    private int _shownSeconds;

    /// <summary>The screen on which tea is sold; null if nobody sells any.</summary>
    public required UiAnimState? HealerViewState { get; init; }

    /// <summary>
    /// Shows the button while the player fights or lacks health, unless the last cup is empty for good.
    /// </summary>
    public required UiAnimScalable Anim { get; init; }
    public required GameObject FullPotionImage { get; init; }

    /// <summary>The empty cup, with a sign that more can be bought.</summary>
    public required GameObject EmptyPotionImage { get; init; }
    public required Label CountText { get; init; }

    /// <summary>Covers the part of the cooldown that is left.</summary>
    public required Image CooldownImage { get; init; }
    public required Label CooldownText { get; init; }

    public void ShowHealerView()
    {
        if (HealerViewState is null)
            return;

        HealerViewState.ChangeAndRegister();
        if (UiAnimStateMachine.CurrentState is not { } state || !state.CompareWith(HealerViewState))
            return;

        HealPotionButtonHint.ClickWithNoPotions();
        if (PlayerFacade.Instance is not { IsMultiplayer: false } || _stillness is not null)
            return;

        _stillness = Time.RequestScale(0);
        UiAnimStateMachine.StateChanged += RestoreTimeScale;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlayerFacade.Follow(this, player => _flask = player.Tea, _ => _flask = null);
    }

    protected override void OnDestroy()
    {
        RestoreTimeScale(null);
        base.OnDestroy();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _key.Enable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _key.Disable();
    }

    protected override void OnFrame()
    {
        if (_flask is null || PlayerFacade.Instance is not { } player)
            return;

        var isNeeded =
            (_flask.Cups > 0 || HealerViewState is not null)
            && (player.IsInCombat || player.Health is { IsFull: false, IsDead: false });
        if (isNeeded && !Anim.IsShown)
            Anim.Show();
        else if (!isNeeded && Anim.IsShown)
            Anim.Hide();
        DrawCups(_flask.Cups);
        DrawCooldown(_flask.CooldownLeft);
        // The button refuses a player who lacks no health: it would sound as if he had drunk.
        Button.IsInteractable = _flask.CooldownLeft <= 0 && (_flask.Cups == 0 || !player.Health.IsFull);
        if (isNeeded && _key.Triggered && !ButtonFocus.HoldsPlayer)
            Button.Click();
    }

    protected override void OnClicked()
    {
        if (_flask is { Cups: > 0 })
            _flask.Drink();
        else if (PlayerFacade.Instance is { Health.IsDead: false })
            ShowHealerView();
    }

    private void RestoreTimeScale(UiAnimState? state)
    {
        UiAnimStateMachine.StateChanged -= RestoreTimeScale;
        _stillness?.Release();
        _stillness = null;
    }

    /// <summary>
    /// Shows the number of cups. It is read in each frame: rewards of a match change the number there, and not the cups
    /// at hand.
    /// </summary>
    private void DrawCups(int cups)
    {
        if (cups == _shownCups)
            return;

        _shownCups = cups;
        FullPotionImage.Active = cups > 0;
        EmptyPotionImage.Active = cups < 1;
        CountText.Text = cups.Written();
    }

    private void DrawCooldown(float left)
    {
        CooldownImage.Amount = _flask is { Cooldown: > 0 and var whole } ? left / whole : 0;
        var seconds = (int)MathF.Ceiling(left);
        if (seconds == _shownSeconds)
            return;

        _shownSeconds = seconds;
        CooldownText.Text = seconds > 0 ? $"{seconds}" : "";
    }
}
