namespace Engine;

/// <summary>
/// Sprites that stand in texts: &lt;sprite=3&gt; by number, &lt;sprite name=coin&gt; or &lt;sprite=coin&gt; by name.
/// </summary>
public interface IIconSet
{
    /// <returns>Null for an unknown name; the text then goes on without it.</returns>
    Sprite? Find(string nameOrNumber);
}
