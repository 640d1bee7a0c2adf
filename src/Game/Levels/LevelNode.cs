namespace Torvik.Levels;

/// <summary>A level that rises by experience. Players read one more than its value, which begins with 0.</summary>
public sealed class LevelNode : ConfigAssetWithId
{
    private Action? _changed;

    public string Icon { get; set; } = "";

    /// <summary>The experience that each level needs. A level that needs less than 1 can't be completed.</summary>
    public IntArrayCurveRemoteValues ExpPerLevel { get; set; } = new("");

    /// <summary>Another level that gets the same experience; null for none.</summary>
    public Func<LevelNode>? Companion { get; set; }

    /// <summary>Whether another level would still bring something; null if each does.</summary>
    public Func<bool>? HasMore { get; set; }

    /// <summary>Raised at each write of level or experience, also through another asset with this id.</summary>
    public event Action Changed
    {
        add
        {
            if (_changed == null)
                Level.Changed += Relay;
            _changed += value;
        }
        remove
        {
            _changed -= value;
            if (_changed == null)
                Level.Changed -= Relay;
        }
    }

    public int Value
    {
        get => Level.Value;
        set => Level.Value = Math.Max(value, 0);
    }

    /// <summary>The experience within the present level.</summary>
    public int CurrentExp => Level.Exp;

    public int RequiredExp => ExpPerLevel.GetValue(Value);

    /// <summary>
    /// The part of the present level that is filled, from 0. It is never quite 1: if a level has become cheaper, the
    /// next experience completes it.
    /// </summary>
    public float Percent => RequiredExp > 0 ? Math.Clamp(CurrentExp / (float)RequiredExp, 0, .999f) : 0;

    private Level Level => Level.Get(Id);

    /// <summary>
    /// Adds experience. A new level and the rest for the next one are saved together, so that the player never has only
    /// one of them.
    /// </summary>
    public void AddExp(int experience) =>
        DataSaveManager.Instance.Together(() =>
        {
            Fill(experience);
            Companion?.Invoke().AddExp(experience);
        });

    /// <summary>Adds levels. The experience within the present level is lost.</summary>
    public void AddLevel(int levels)
    {
        Value += levels;
        Level.Exp = 0;
    }

    /// <summary>The number of levels, with parts of one, that an amount of experience would fill.</summary>
    public float HowManyLevelsWillGet(int experience)
    {
        var (level, current, sum) = (Value, CurrentExp, 0f);
        while (experience > 0 && ExpPerLevel.GetValue(level) is >= 1 and var required)
        {
            var used = Math.Min(experience, required - current);
            experience -= used;
            sum += Math.Max(0, used) / (float)required;
            (level, current) = (level + 1, 0);
        }
        return sum;
    }

    /// <summary>The experience that the next levels need together.</summary>
    public int GetRequiredExpForLevels(int count)
    {
        var sum = 0;
        for (var index = 0; index < count; index++)
            sum += ExpPerLevel.GetValue(Value + index);
        return sum;
    }

    public void ResetData() => Level.Reset();

    private void Fill(int experience)
    {
        for (var required = RequiredExp; required >= 1; required = RequiredExp)
        {
            // The sum is limited: a number that is too large would become negative.
            Level.Exp = (int)Math.Clamp((long)Level.Exp + experience, 0, int.MaxValue);
            if (Level.Exp < required)
                return;

            experience = Level.Exp - required;
            Level.Value++;
            Level.Exp = 0;
        }
    }

    private void Relay() => _changed?.Invoke();
}
