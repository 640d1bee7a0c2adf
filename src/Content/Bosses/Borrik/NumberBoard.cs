namespace Torvik.Content.Bosses;

/// <summary>Shows whose turn it is. It counts on by itself when the number rises, flap by flap.</summary>
public sealed class NumberBoard : Component
{
    private const int Length = 10;
    private const float Place = .43f * WorldScale.UnitsPerMetre;

    /// <summary>The gap between thousands.</summary>
    private const float Gap = .13f * WorldScale.UnitsPerMetre;
    private const float Pause = .07f;

    private readonly MeshRenderer[] _flaps = new MeshRenderer[Length];
    private long _number;

    public long Number
    {
        get => _number;
        set
        {
            _number = value;
            if (IsActive)
                Run(Turn());
        }
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < Length; i++)
        {
            // Objects have their right at +x, and readers stand in front of the board.
            var at = new Vector3(((Length - 1) / 2f - i) * Place + (1.5f - (i + 2) / 3) * Gap, 0, .11f);
            _flaps[i] = new() { Model = FlapAt(i), CastsShadow = false };
            GameObject.Add(new GameObject("Flap", at) { _flaps[i] });
        }
    }

    /// <summary>Turns the flaps from the last digit on. Those that stay the same are left out.</summary>
    private IEnumerator<Wait> Turn()
    {
        for (var i = Length - 1; i >= 0; i--)
        {
            if (_flaps[i].Model == FlapAt(i))
                continue;
            _flaps[i].Model = FlapAt(i);
            yield return Wait.Seconds(Pause);
        }
    }

    private Model FlapAt(int place)
    {
        var rest = _number;
        for (var i = Length - 1; i > place; i--)
            rest /= 10;
        return QueueNumbers.Digits[(int)(rest % 10)];
    }
}
