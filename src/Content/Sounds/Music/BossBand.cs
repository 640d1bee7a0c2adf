namespace Torvik.Content.Sounds;

/// <summary>Who plays when a boss fights, and how.</summary>
/// <param name="BeatsPerMinute">As quick as the boss.</param>
/// <param name="HalfSteps">Above D minor.</param>
/// <param name="Lead">Has the tune.</param>
/// <param name="Chords">Comes in between.</param>
internal sealed record BossBand(float BeatsPerMinute, int HalfSteps, Instrument Lead, Instrument Chords)
{
    private static readonly Dictionary<string, Func<BossBand>> All = new()
    {
        ["bailiff"] = static () => new(146, 0, SawEnsemble.Brass(), SawEnsemble.Brass(.2f)),
        ["sump"] = static () => new(126, -5, WindInstrument.Clarinet(), new Accordion { Tremolo = 5 }),
        ["tangle"] = static () => new(156, 2, new PluckedString(), SawEnsemble.Strings(.2f)),
        ["borrik"] = static () => new(132, -2, SawEnsemble.Brass(), new Accordion { Tremolo = 1, Brightness = 3000 }),
        ["rime"] = static () => new(138, 4, ChimeInstrument.Celesta(), SawEnsemble.Pad(.2f)),
        ["tithe"] = static () => new(150, -3, SawEnsemble.Strings(), new PluckedString { Pan = .2f }),
        ["ubbo"] = static () => new(118, 1, WindInstrument.Flute(), new PluckedString { Pan = .2f }),
        ["water_board"] = static () => new(142, -4, new Accordion(), SawEnsemble.Brass(.2f)),
        ["landlady"] = static () => new(152, 3, SawEnsemble.Strings(), SawEnsemble.Brass(.2f)),
    };

    public static IEnumerable<string> Bosses => All.Keys;

    /// <param name="boss">What it is called in saves.</param>
    public static BossBand Of(string boss) => All[boss]();
}
