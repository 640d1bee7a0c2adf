namespace Engine;

/// <summary>
/// Four resting fingers for machines without a touch screen, as long as Control, Shift and 4 are held.
/// </summary>
internal sealed class SimulatedFingers
{
    private const int FirstId = 1000;
    private const int Count = 4;

    private bool _isDown;

    public static bool Includes(int id) => id is >= FirstId and < FirstId + Count;

    public void Advance(Buttons<Key> keys, Fingers fingers)
    {
        var isDown =
            keys.IsDown(Key.Digit4)
            && (keys.IsDown(Key.LeftControl) || keys.IsDown(Key.RightControl))
            && (keys.IsDown(Key.LeftShift) || keys.IsDown(Key.RightShift));
        if (isDown == _isDown)
            return;

        _isDown = isDown;
        var middle = Display.Current.Pixels / 2;
        for (var i = 0; i < Count; i++)
        {
            if (isDown)
                fingers.Begin(FirstId + i, middle + new Vector2(60 * i, 0));
            else
                fingers.End(FirstId + i, TouchPhase.Ended);
        }
    }
}
