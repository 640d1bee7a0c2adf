using Device;

namespace Bench.Play;

/// <summary>
/// Makes the phone belong to somebody who agrees to everything. It always has an advertisement, which is over at once.
/// </summary>
internal static class WillingPhone
{
    public static void PutInto(Game game)
    {
        var phone = Handset.Current;
        phone.Privacy.AllowAll();
        phone.Mediation.Settings = phone.OpeningAds.Settings = new()
        {
            FillChance = 1,
            FilmTime = 1,
            PictureTime = 1,
        };
        game.FrameStarted += () => phone.AdDisplay.Showing?.Close();
    }
}
