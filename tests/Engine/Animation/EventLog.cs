namespace Engine.Tests;

/// <summary>Has the methods that the tests' clips and timelines call. It writes down each call with its time.</summary>
public sealed class EventLog : Component
{
    [Runtime]
    public List<(string Name, double At)> Events { get; } = [];

    /// <summary>What the test does when it hears an event.</summary>
    [Runtime]
    public Action<string>? Then { get; set; }

    public string Names => string.Join(" ", Events.Select(e => e.Name));

    public int Count(string name) => Events.Count(e => e.Name == name);

    public void Hit() => Write("hit");

    public void End() => Write("end");

    public void Begin() => Write("begin");

    public void Cast(string spell) => Write(spell);

    public void Number(int number) => Write("n" + number);

    public void Half(float number) => Write("f" + number);

    private void Write(string name)
    {
        Events.Add((name, Time.Now));
        Then?.Invoke(name);
    }
}
