using System.Globalization;

namespace Device;

/// <summary>Writes prices as the shops of a country do.</summary>
/// <param name="Rate">The price of one dollar in the country's currency.</param>
/// <param name="Format">The text of a price, with {0} for the amount.</param>
/// <param name="Decimals">The sign between the whole part and the decimals; null where prices have no decimals.</param>
public sealed record StoreCountry(string Code, string Currency, decimal Rate, string Format, char? Decimals = '.')
{
    private const long Micros = 1_000_000;

    private static readonly StoreCountry[] Known =
    [
        new("US", "USD", 1, "${0}"),
        new("GB", "GBP", 0.8m, "£{0}"),
        new("CH", "CHF", 0.9m, "CHF {0}"),
        new("PL", "PLN", 4, "{0} zł", ','),
        new("TR", "TRY", 35, "₺{0}", ','),
        new("BR", "BRL", 5, "R$ {0}", ','),
        new("MX", "MXN", 18, "${0}"),
        new("SA", "SAR", 3.75m, "{0} SAR"),
        new("EG", "EGP", 48, "{0} EGP"),
        new("JP", "JPY", 150, "¥{0}", null),
        new("KR", "KRW", 1350, "₩{0}", null),
        new("CN", "CNY", 7, "¥{0}"),
    ];

    private static readonly string[] EuroCountries =
    [
        "AT",
        "BE",
        "DE",
        "ES",
        "FI",
        "FR",
        "GR",
        "IE",
        "IT",
        "NL",
        "PT",
        "SK",
    ];

    /// <param name="code">The country in two capital letters. Prices for unknown ones are in dollars.</param>
    public static StoreCountry Get(string code) =>
        EuroCountries.Contains(code)
            ? new StoreCountry(code, "EUR", 1, "{0} €", ',')
            : Array.Find(Known, country => country.Code == code) ?? Known[0] with { Code = code };

    public StorePrice Convert(decimal dollars)
    {
        var amount = Round(dollars * Rate);
        var text = amount.ToString(Decimals is null ? "#,0" : "0.00", CultureInfo.InvariantCulture);
        return new StorePrice(
            string.Format(CultureInfo.InvariantCulture, Format, text.Replace('.', Decimals ?? '.')),
            (long)(amount * Micros),
            Currency
        );
    }

    /// <summary>Rounds up to a price just below a round one, as shops like it.</summary>
    private decimal Round(decimal amount) =>
        Decimals is null ? Math.Ceiling(amount / 10) * 10 : Math.Max(1, Math.Ceiling(amount)) - 0.01m;
}
