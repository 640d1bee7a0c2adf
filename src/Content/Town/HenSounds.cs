/*
 * Makes the hens' sounds from numbers instead of recordings. Each recipe array names a method that
 * turns a seed into samples, and the two sound assets draw on those arrays. Cluck and Cackle both
 * let Throat.Speak voice a list of mouth shapes along a pitch curve, then lay the result into a
 * SoundSketch and finish it.
 */
using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Town;

/// <summary>The sounds of hens.</summary>
[Content]
public static class HenSounds
{
    /// <summary>
    /// Shared by both calls, which copy it using "with" and change only the copy, so a change here
    /// is heard in clucks and cackles alike.
    /// </summary>
    private static readonly VoiceCharacter Hen = new()
    {
        Smallness = 1.45f,
        Roughness = .25f,
        Breath = .12f,
        Brightness = 2,
    };

    private static readonly ClipRecipe[] Clucks = ClipRecipe.Siblings("hen_clucks", 4, Cluck);
    private static readonly ClipRecipe[] Cackles = ClipRecipe.Siblings("hen_flees", 3, Cackle);

    public static OskelSoundAsset HenClucks => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Clucks));
    public static OskelSoundAsset HenFlees => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Cackles));

    /// <summary>"Bok": the beak opens once and shuts.</summary>
    private static float[] Cluck(int seed)
    {
        // Leaves room for three clucks: the third starts at most 2 × .26 = .52 s in and lasts .122
        // s, so it ends by .642 of the .9 s.
        var sound = new SoundSketch(.9f, seed);
        int clucks = 1 + sound.Choose(3);
        float at = 0;
        for (int i = 0; i < clucks; i++)
        {
            // Drawn anew for each cluck. A pitch of 400 rises to 500 and falls to 300 just before
            // the beak shuts.
            float pitch = sound.Between(330, 430);
            float[] bok = Throat.Speak(
                Hen with
                {
                    Seed = seed + i,
                },
                [
                    new Phone(.012f, 380, 900, 2300, .2f, .5f, 1500),
                    new Phone(.06f, 620, 1250, 2600, 1),
                    new Phone(.03f, 450, 1000, 2400, .4f),
                    new Phone(.02f, 400, 900, 2300, 0, .25f, 1800),
                ],
                [(0, pitch), (.04f, pitch * 1.25f), (.11f, pitch * .75f)]
            );
            sound.Add(bok, sound.Between(.7f, 1), at);
            at += sound.Between(.17f, .26f);
        }
        return sound.Finish(-22, 200);
    }

    /// <summary>"Bok-bok-bogaaak!", with wings.</summary>
    private static float[] Cackle(int seed)
    {
        var sound = new SoundSketch(1.5f, seed);
        float pitch = sound.Between(380, 460);
        // The phones add up to .73 s, and the pitch curve is timed to them: three short boks end
        // at .28, then the voice climbs into the long phone. With a pitch of 400 it reaches 840 at
        // .4 s. Change a length and the curve's times must move too.
        float[] call = Throat.Speak(
            Hen with
            {
                Seed = seed,
                Roughness = .4f,
            },
            [
                new Phone(.05f, 600, 1250, 2600, .9f),
                Phone.Silence(.07f),
                new Phone(.05f, 600, 1250, 2600, .9f),
                Phone.Silence(.06f),
                new Phone(.05f, 620, 1300, 2600, 1),
                new Phone(.03f, 350, 1900, 2500, .3f, .4f, 2600),
                new Phone(.34f, 900, 1650, 2900, 1, .08f, 3000),
                new Phone(.08f, 500, 1100, 2500, .2f),
            ],
            [(0, pitch), (.28f, pitch * 1.1f), (.4f, pitch * 2.1f), (.62f, pitch * 1.8f), (.74f, pitch)]
        );
        sound.Add(call);
        // Wing beats start .095 s apart and last .085 s, so they stay separate; the last starts at
        // .82 s and runs on after the call.
        for (int flap = 0; flap < 7; flap++)
            sound.Swish(.5f, (350, 900), seconds: .085f, resonance: 1.2f, at: .25f + flap * .095f);
        return sound.Finish(-20, 150);
    }
}
