using Torvik.Hero;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Counts the seconds, three, two, one, until the player is back or everybody is sent home.</summary>
public sealed class BackCounter : Component
{
    private float _left;
    private float _whole = 1;
    private int _shown;
    private bool _isDown;
    private bool _isClosing;

    public required UiAnimScalable Anim { get; init; }

    /// <summary>Says what it counts to.</summary>
    public required LocalizationTextComponent Words { get; init; }
    public required Label Number { get; init; }

    /// <summary>A ring that closes with every second.</summary>
    public required Image Ring { get; init; }

    /// <summary>Raised with each new number.</summary>
    public Signal Ticked { get; } = [];

    public void Count(float seconds, string words = "match_back_in")
    {
        Words.Show(words);
        (_left, _whole, _shown) = (seconds, seconds, 0);
        Anim.Show();
        Draw();
    }

    /// <summary>Begins to count when the player has fainted. It can be called again and again.</summary>
    public void CountIfDown()
    {
        var isDown = PlayerFacade.Instance is { Health.IsDead: true };
        if (isDown && !_isDown && !_isClosing)
            Count(PlayerFacade.Instance!.RespawnBehaviour.SecondsLeft);
        _isDown = isDown;
    }

    public void End()
    {
        _left = 0;
        Anim.Hide();
    }

    protected override void OnFrame()
    {
        if (!_isClosing && GameStateController.Current?.EndsIn is { } seconds and > 0)
        {
            _isClosing = true;
            Count(seconds, "match_ends_in");
        }
        if (_left <= 0)
            return;
        _left -= Time.Delta;
        if (_left <= 0)
            End();
        else
            Draw();
    }

    private void Draw()
    {
        Ring.Amount = _left / _whole;
        var number = (int)MathF.Ceiling(_left);
        if (number == _shown)
            return;
        _shown = number;
        Number.Text = $"{number}";
        Number.Transform.LocalScale = new Vector3(1.7f);
        Number.Transform.ScaleTo(1, .35f).SetEase(Ease.OutBack);
        Ticked.Raise();
    }
}
