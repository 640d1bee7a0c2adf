/*
 * Names the letter cases that TextUtility.ToCase can apply; Raw changes nothing.
 */
namespace Orlith;

public enum TextCaseFormat
{
    Raw,
    UpperCase,
    LowerCase,
    SentenceCase,
    TitleCase,
}
