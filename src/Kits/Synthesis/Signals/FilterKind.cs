/*
 * Names the band asked of StateFilter.Run: SawEnsemble passes LowPass, Choir BandPass.
 */
namespace Kits;

public enum FilterKind
{
    LowPass,
    BandPass,
    HighPass,
}
