/*
 * Numbers the statuses from 0 in written order, so inserting one shifts those after it.
 */
namespace Torvik.Effects.Status;

public enum StatusName
{
    FrostSlow,
    SpiderWebs,
    Tiptoe,
}
