/*
 * Names the kinds of slowing that a SlowDebuff can carry.
 */
namespace Torvik.Hero.Reactions;

public enum StatusName
{
    FrostSlow,
    SpiderWebs,
    Tiptoe,
}
