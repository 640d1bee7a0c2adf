/*
 * Reports JSON that is malformed or doesn't tell which type it means.
 */
namespace Orlith;

public sealed class InvalidJsonFormatException(string message) : FormatException(message);
