namespace Engine;

public static class Tween
{
    public static Routine To(float from, float to, float seconds, Action<float> set, Action? done = null)
    {
        static IEnumerator<Wait> R(float from, float to, float s, Action<float> set, Action? done)
        {
            for (float t = 0; t < s; )
            {
                yield return default;
                t += Time.Delta;
                set(from + (to - from) * MathF.Min(1, t / s));
            }
            done?.Invoke();
        }
        return Game.Current.Routines.Start(R(from, to, seconds, set, done));
    }
}
