/*
 * Cuts a text at its tags and adds the pieces to the text block, each with the style in force at
 * that point. Read walks the text once and hands what stands between the brackets to Apply, which
 * opens a style, closes one, or adds a line break or an icon. Open keeps the outer style on a
 * stack and Close brings it back, whatever name the closing tag has.
 */
using System.Globalization;
using Topten.RichTextKit;

namespace Engine;

/// <summary>
/// Reads &lt;color=#RRGGBB&gt;, &lt;color=red&gt;, &lt;b&gt;, &lt;size=24&gt;, &lt;size=80%&gt;, &lt;br&gt; and
/// &lt;sprite=...&gt;. What isn't closed runs to the end; unknown tags are left out; a lone "&lt;" is a letter.
/// </summary>
internal sealed class Markup(TextBlock block, IIconSet? icons, float spaceWidth)
{
    /// <summary>Icons stand a little taller than the letters.</summary>
    public const float IconSize = 1.12f;
    private const float Bold = 0.025f;
    private readonly Stack<RunStyle> _outer = new();
    private RunStyle _style = new();

    public void Read(string text, RunStyle style)
    {
        _style = style;
        var at = 0;
        while (at < text.Length)
        {
            var open = text.IndexOf('<', at);
            var close = open < 0 ? -1 : text.IndexOf('>', open);
            // Without a closing bracket further on there can be no more tags, so the rest is added
            // as it stands.
            if (close < 0)
                break;
            // Only the bracket itself is passed over, so a later tag is still found: "a < b <b>c"
            // adds "a <" first, then " b ", then a bold "c".
            if (!IsTag(text, open))
            {
                Add(text.AsSpan(at, open + 1 - at));
                at = open + 1;
                continue;
            }

            Add(text.AsSpan(at, open - at));
            Apply(text.AsSpan(open + 1, close - open - 1));
            at = close + 1;
        }

        Add(text.AsSpan(at));
    }

    /// <summary>
    /// This also guarantees that a tag has at least one character, which Apply relies on when it
    /// looks at the first.
    /// </summary>
    private static bool IsTag(string text, int open) =>
        open + 1 < text.Length && (char.IsAsciiLetter(text[open + 1]) || text[open + 1] is '/' or '#');

    private void Add(ReadOnlySpan<char> text)
    {
        if (text.Length > 0)
            block.AddText(text, _style);
    }

    /// <summary>
    /// Names are case-sensitive. An unknown name without a value still opens the present style, so
    /// that its closing tag takes back that one and not an outer style: in
    /// "&lt;b&gt;&lt;i&gt;x&lt;/i&gt;y&lt;/b&gt;" the y stays bold.
    /// </summary>
    private void Apply(ReadOnlySpan<char> tag)
    {
        var equals = tag.IndexOf('=');
        // Both "sprite=coin" and "sprite name=coin" give "coin", with or without double quotes.
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');
        if (tag[0] == '/')
            Close();
        else if (tag[0] == '#')
            Open(_style with { Color = ReadColor(tag) ?? _style.Color });
        else if (tag.StartsWith("color="))
            Open(_style with { Color = ReadColor(value) ?? _style.Color });
        else if (tag.StartsWith("size="))
            Open(_style with { Size = ReadSize(value) });
        else if (tag is "b")
            Open(_style with { ExtraWeight = Bold });
        else if (tag is "br")
            Add("\n");
        else if (tag.StartsWith("sprite"))
            AddIcon(value.ToString());
        else if (equals < 0)
            Open(_style);
    }

    private void Open(RunStyle style)
    {
        _outer.Push(_style);
        _style = style;
    }

    private void Close()
    {
        // A closing tag too many changes nothing.
        if (_outer.Count > 0)
            _style = _outer.Pop();
    }

    private void AddIcon(string name)
    {
        if (icons?.Find(name) is not { } icon)
            return;
        var width = _style.Size * IconSize * icon.Size.X / icon.Size.Y;
        // The icon rides on a placeholder letter, counted as wide as a space; letter spacing adds
        // what is missing to the icon's width. At size 20 a square icon is 22.4 wide, so with a
        // space of 0.25 the spacing is 22.4 - 5 = 17.4.
        block.AddText("\uFFFC", _style with { Icon = icon, LetterSpacing = width - spaceWidth * _style.Size });
    }

    /// <summary>
    /// A percentage refers to the size in force, so nested ones multiply: 50% inside 80% of 40
    /// gives 16. Zero, negative and unreadable sizes keep the present one.
    /// </summary>
    private float ReadSize(ReadOnlySpan<char> value)
    {
        var isShare = value.EndsWith("%");
        return float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out var size) && size > 0
            ? isShare
                ? _style.Size * size / 100
                : size
            : _style.Size;
    }

    private static Color? ReadColor(ReadOnlySpan<char> value) =>
        value switch
        {
            "white" => Color.White,
            "black" => Color.Black,
            "red" => Color.Hex(0xFF4A3C),
            "green" => Color.Hex(0x63D13F),
            "blue" => Color.Hex(0x3B9DFF),
            "yellow" => Color.Hex(0xFFD95C),
            "orange" => Color.Hex(0xFF9A2B),
            "purple" => Color.Hex(0xB25CFF),
            "grey" or "gray" => Color.Hex(0x9FB0DE),
            ['#', .. var digits] => ReadDigits(digits),
            _ => null,
        };

    /// <summary>
    /// Eight digits end in the alpha, so 80 there is 128 / 255. With three, each digit is doubled:
    /// F80 becomes FF8800. Other lengths give null, which leaves the colour unchanged.
    /// </summary>
    private static Color? ReadDigits(ReadOnlySpan<char> digits)
    {
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return null;
        return digits.Length switch
        {
            6 => Color.Hex(value),
            8 => Color.Hex(value >> 8).WithAlpha((value & 255) / 255f),
            3 => Color.Hex((value >> 8 & 15) * 0x110000 | (value >> 4 & 15) * 0x1100 | (value & 15) * 0x11),
            _ => null,
        };
    }
}
