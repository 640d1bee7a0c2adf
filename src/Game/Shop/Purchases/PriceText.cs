using System.Globalization;

namespace Torvik.Shop.Purchases;

/// <summary>Writes amounts as a store writes its prices, with the same signs in the same places.</summary>
internal static class PriceText
{
    /// <param name="price">The store's price, as in "1.350,00 €".</param>
    /// <param name="number">The number in that price.</param>
    public static string Write(double amount, string price, string number)
    {
        // If two digits follow the last sign, they are cents; otherwise that sign only groups digits.
        var hasCents = number.Length > 2 && !char.IsDigit(number[^3]);
        var whole = hasCents ? number[..^3] : number;
        var group = whole.FirstOrDefault(static sign => !char.IsDigit(sign));
        var text = amount.ToString(hasCents ? "#,0.00" : "#,0", CultureInfo.InvariantCulture);
        var written = string.Concat(
            text.Select(sign =>
                sign == ',' ? (group == default ? "" : $"{group}")
                : sign == '.' ? $"{number[^3]}"
                : $"{sign}"
            )
        );
        return number.Length > 0 ? price.Replace(number, written) : price;
    }
}
