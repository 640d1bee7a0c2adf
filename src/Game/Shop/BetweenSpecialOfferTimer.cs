namespace Torvik.Shop;

/// <summary>
/// Keeps special offers apart: each use takes the next pause of a list, and then the last one again and again.
/// </summary>
internal sealed class BetweenSpecialOfferTimer
{
    private readonly IntArrayCurveRemoteValues _seconds;
    private readonly IDataProperty<DateTime> _showOfferTime;
    private readonly IDataProperty<int> _index;

    public BetweenSpecialOfferTimer(IntArrayCurveRemoteValues secondsToNextOffer, string key)
    {
        _seconds = secondsToNextOffer;
        _showOfferTime = DataSaveManager.Instance.GetDateTimeProperty($"{key}_date_time");
        _index = DataSaveManager.Instance.GetProperty($"{key}_time_index", -1);
        // A player who has just begun to play waits, too.
        if (_index.Value < 0)
            Use();
    }

    public bool CanShow =>
        ServerTimeGetter.LeftUntil(_showOfferTime.Value, _seconds.GetValue(_index.Value)) == TimeSpan.Zero;

    public void Use()
    {
        _index.Value = Math.Min(_index.Value + 1, _seconds.Values.Count - 1);
        _showOfferTime.Value = ServerTimeGetter.BestNow.AddSeconds(_seconds.GetValue(_index.Value));
    }
}
