/*
 * Reads JSON in one pass by recursive descent, with _at as the shared cursor. Parse makes a parser
 * for one text, ReadRoot picks ReadObject or ReadList by the first character, and both hand their
 * values to ReadMember, which calls them again for nested ones. Next skips blanks and peeks at a
 * character without consuming it, so the reader that handles the character has to move the cursor
 * on. Values stay text and are tagged with a kind. A mistake in the text ends the read with an
 * InvalidJsonFormatException, without a partial result.
 */
using System.Globalization;
using System.Text;

namespace Orlith;

/// <summary>Reads JSON text into a property tree. The root is an object or a list; text after it is ignored.</summary>
internal sealed class JsonParser(string text)
{
    /// <summary>
    /// Bounds the recursion of ReadObject and ReadList. Objects and lists count together: 200 open
    /// ones are accepted, the 201st throws.
    /// </summary>
    private const int DepthLimit = 200;

    /// <summary>
    /// Index of the next unread character. It may equal the length of the text, so it is checked
    /// before indexing.
    /// </summary>
    private int _at;
    private int _depth;

    public static PropertyTree Parse(string? text)
    {
        // Null or blank text counts as an empty document. This also guarantees ReadRoot a
        // character that is not blank.
        if (string.IsNullOrWhiteSpace(text))
            return new PropertyTree();

        var parser = new JsonParser(text);
        try
        {
            return parser.ReadRoot();
        }
        catch (ArgumentException error)
        {
            // A name that comes twice is a mistake in the text, not in the reader.
            throw new InvalidJsonFormatException(error.Message);
        }
    }

    private PropertyTree ReadRoot()
    {
        SkipBlanks();
        // The index is in range, because Parse has turned blank text away and SkipBlanks stops at
        // the first other character.
        switch (text[_at])
        {
            case '{':
                return ReadObject();
            case '[':
                return ReadList();
            // A lone text as root is read to check its quotes and escapes, then dropped in favour
            // of an empty tree.
            case '"':
                ReadQuoted();
                return new PropertyTree();
            default:
                throw Unexpected();
        }
    }

    private PropertyTree ReadObject()
    {
        var tree = new PropertyTree();
        Enter();
        while (true)
        {
            switch (Next())
            {
                case '}':
                    Leave();
                    return tree;
                // Commas are just skipped here, so {"a":1,} gives one member.
                case ',':
                    _at++;
                    break;
                case '"':
                    var key = ReadQuoted();
                    ExpectColon(key);
                    ReadMember(tree, key);
                    break;
                case ':':
                    throw MissingKey();
                default:
                    throw Unexpected();
            }
        }
    }

    /// <summary>
    /// Elements are stored under their index as name: [7,8] becomes "0" and "1". A comma or the
    /// closing bracket has to follow an element. The loop tests for the bracket again after a
    /// comma, so [7,] has one element.
    /// </summary>
    private PropertyTree ReadList()
    {
        var tree = new PropertyTree { HasSequentialLayout = true };
        Enter();
        for (var index = 0; Next() != ']'; index++)
        {
            ReadMember(tree, index.ToString(CultureInfo.InvariantCulture));
            if (Next() == ',')
                _at++;
            else if (Next() != ']')
                throw Unexpected();
        }
        Leave();
        return tree;
    }

    private void ReadMember(PropertyTree tree, string name)
    {
        switch (Next())
        {
            case '{':
                tree.AddPropertyTree(name, ReadObject());
                break;
            case '[':
                tree.AddPropertyTree(name, ReadList());
                break;
            case '"':
                tree.AddProperty(name, new JsonProperty(ReadQuoted()));
                break;
            default:
                tree.AddProperty(name, ReadBare());
                break;
        }
    }

    private JsonProperty ReadBare()
    {
        var start = _at;
        // Stops in front of the delimiter and leaves it to the caller. For 12.5} the value is 12.5
        // and the brace is still unread.
        while (_at < text.Length && text[_at] is not (',' or '}' or ']') && !char.IsWhiteSpace(text[_at]))
        {
            if (text[_at] == '"')
                throw Fault("Read a '\"' character, but currently parsing unenquoted value, this is not allowed!");
            _at++;
        }

        var value = text[start.._at];
        return new JsonProperty(value, KindOf(value));
    }

    /// <summary>
    /// The comparison is case-sensitive, so True is no Boolean. It fails the number test too, gets
    /// logged and is kept as a String.
    /// </summary>
    private static JsonObjectType KindOf(string value)
    {
        switch (value)
        {
            case "true" or "false":
                return JsonObjectType.Boolean;
            case "null":
                return JsonObjectType.Null;
        }
        if (JsonText.IsValidJsonNumber(value))
            return JsonObjectType.Number;

        Log.ErrorFormat(
            "The value {0} is not a proper unescaped value in JSON. This will throw exceptions in future updates",
            value
        );
        return JsonObjectType.String;
    }

    private string ReadQuoted()
    {
        var start = ++_at;
        while (_at < text.Length && text[_at] is not ('"' or '\\'))
            _at++;
        // Without escapes the text can be cut out in one piece. The slice ends before the quote,
        // and the increment then moves the cursor behind it.
        if (_at < text.Length && text[_at] == '"')
            return text[start.._at++];

        // An escape or the end of the text was met. The buffer starts with the part scanned so
        // far, and the loop goes on from the cursor.
        var buffer = new StringBuilder(text, start, _at - start, Math.Max(16, (_at - start) * 2));
        while (_at < text.Length && text[_at] != '"')
            buffer.Append(text[_at] == '\\' ? ReadEscaped() : text[_at++]);
        if (_at >= text.Length)
            throw Truncated();
        _at++;
        return buffer.ToString();
    }

    private char ReadEscaped()
    {
        _at++;
        if (_at >= text.Length)
            throw Truncated();

        var letter = text[_at++];
        return letter switch
        {
            '"' or '\\' or '/' => letter,
            'b' => '\b',
            'f' => '\f',
            'n' => '\n',
            'r' => '\r',
            't' => '\t',
            'u' => ReadUnit(),
            _ => throw new InvalidJsonFormatException(
                $"The incoming character '{letter}' ({(int)letter}) is not a valid escaped character!"
            ),
        };
    }

    private char ReadUnit()
    {
        if (_at + 4 > text.Length)
            throw Truncated();

        var digits = text.AsSpan(_at, 4);
        if (!ushort.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var unit))
            throw new InvalidJsonFormatException(
                $"The incoming unicode sequence '0x{digits}' can not be parsed to an integer!"
            );
        _at += 4;
        return (char)unit;
    }

    private void ExpectColon(string key)
    {
        if (Next() != ':')
            throw Unexpected();
        // Tested while the cursor is still on the colon, so the message points at it.
        if (key.Length == 0)
            throw MissingKey();
        _at++;
    }

    /// <summary>
    /// Consumes the opening bracket. It needs a matching Leave on the way out, or siblings would
    /// count as nested.
    /// </summary>
    private void Enter()
    {
        _at++;
        if (++_depth > DepthLimit)
            throw Fault($"The document is nested deeper than {DepthLimit} levels.");
    }

    private void Leave()
    {
        _at++;
        _depth--;
    }

    private char Next()
    {
        SkipBlanks();
        return _at < text.Length ? text[_at] : throw Truncated();
    }

    private void SkipBlanks()
    {
        while (_at < text.Length && char.IsWhiteSpace(text[_at]))
            _at++;
    }

    private InvalidJsonFormatException MissingKey() => Fault("Read a ':' character, but there is no key before it.");

    /// <summary>
    /// Reads the character at the cursor, so call it only where one is known to exist, as after
    /// Next.
    /// </summary>
    private InvalidJsonFormatException Unexpected() =>
        Fault(
            $"Read a '{text[_at]}' character, but because currently not parsing neither key, nor value, this is not allowed."
        );

    private InvalidJsonFormatException Truncated()
    {
        _at = Math.Min(_at, text.Length);
        return Fault("The text ends before the document does.");
    }

    private InvalidJsonFormatException Fault(string what)
    {
        // The snippet starts up to 10 characters before the cursor and has at most 30. At 50 in a
        // text of 60 it covers 40 to 59.
        var from = Math.Max(0, _at - 10);
        var snippet = text.Substring(from, Math.Min(30, text.Length - from));
        return new($"JSON error at '{_at}' '{snippet}': {what}");
    }
}
