using Torvik.Monetization;

namespace Torvik.Shop;

/// <summary>Counts the films that earn the big box, in the town and in matches.</summary>
public sealed class CountsFilms : Component
{
    private static AdBox Box => AdBox.Instance;

    protected override void OnCreate()
    {
        if (Box.CountedFilms.Count == 0)
            AdsConfig.Instance.FilmSeen += Box.CountFilm;
        foreach (var film in Box.CountedFilms)
            film.Success += Box.CountFilm;
    }

    protected override void OnDestroy()
    {
        AdsConfig.Instance.FilmSeen -= Box.CountFilm;
        foreach (var film in Box.CountedFilms)
            film.Success -= Box.CountFilm;
    }
}
