using Torvik.Bosses;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>A sigh that happens to be hot. Nobody is hurt, only disappointed, and everybody has a moment.</summary>
public sealed class SighAttack : SpecialAttack
{
    public required GameObject Smoke { get; init; }
    public required BossVoice Voice { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        Voice.Say("talk_ashworth_sigh");
        yield return WindUp(LandladyMoves.Sigh, AshworthClips.SighBegins, AshworthClips.SighBegins);
        try
        {
            Smoke.Active = true;
            yield return Wait.Seconds(AshworthClips.Sigh.Length - AshworthClips.SighBegins);
        }
        finally
        {
            Smoke.Active = false;
        }
    }
}
