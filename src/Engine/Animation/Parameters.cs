namespace Engine;

#pragma warning disable CS0660, CS0661

/// <summary>The name of a parameter, state or layer as a number that is the same on every machine, so that it can travel to other players.</summary>
public readonly struct NameId(int value, string? text = null)
{
    public int Value => value;

    /// <summary>Only when written as text: then an unknown name is a mistake.</summary>
    internal string? Text => text;

    public override string ToString() => text ?? value.ToString();

    public static int Hash(string name)
    {
        uint h = 2166136261;
        foreach (char c in name)
            h = (h ^ c) * 16777619;
        return (int)h;
    }

    public static implicit operator NameId(string name) => new(Hash(name), name);

    public static implicit operator NameId(int value) => new(value);

    public static implicit operator NameId(AnimParameter p) => new(p.Id);
}

/// <summary>Declared once as a static readonly field; the same object is used in transitions and by the code that sets it.</summary>
public abstract class AnimParameter(string name, float first) : ISharedData
{
    public string Name => name;
    public float First => first;
    public int Id { get; } = NameId.Hash(name);

    public override string ToString() => name;
}

public sealed class AnimBool(string name, bool first = false) : AnimParameter(name, first ? 1 : 0)
{
    public static implicit operator Condition(AnimBool p) => new(p, '>', .5f);

    public static Condition operator !(AnimBool p) => new(p, '<', .5f);

    public static Condition operator &(AnimBool a, AnimBool b) => (Condition)a & b;
}

/// <summary>Stays set until a transition uses it up.</summary>
public sealed class AnimTrigger(string name) : AnimParameter(name, 0)
{
    public static implicit operator Condition(AnimTrigger p) => new(p, '>', .5f);
}

public sealed class AnimInt(string name, int first = 0) : AnimParameter(name, first)
{
    public static Condition operator ==(AnimInt p, int v) => new(p, '=', v);

    public static Condition operator !=(AnimInt p, int v) => new(p, '!', v);

    public static Condition operator >(AnimInt p, int v) => new(p, '>', v);

    public static Condition operator <(AnimInt p, int v) => new(p, '<', v);
}

public sealed class AnimFloat(string name, float first = 0) : AnimParameter(name, first)
{
    public static Condition operator >(AnimFloat p, float v) => new(p, '>', v);

    public static Condition operator <(AnimFloat p, float v) => new(p, '<', v);
}

/// <summary>All its tests must hold: Attacking &amp; Index == 2 &amp; When.End.</summary>
public sealed class Condition
{
    internal readonly record struct Test(AnimParameter? Parameter, char How, float Value);

    internal readonly Test[] Tests;

    internal Condition(AnimParameter? p, char how, float v) => Tests = [new(p, how, v)];

    Condition(Test[] tests) => Tests = tests;

    public static Condition operator &(Condition a, Condition b) => new([.. a.Tests, .. b.Tests]);
}

public static class When
{
    /// <summary>The clip has ended; a looping clip: the moment at which a turn is complete.</summary>
    public static readonly Condition End = new(null, 'e', 1);

    /// <summary>From this part (0..1) of the clip on.</summary>
    public static Condition After(float part) => new(null, 'a', part);

    public static readonly Condition Always = new(null, 't', 0);
}
