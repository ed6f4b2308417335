using System.Collections.Frozen;
using System.Diagnostics.CodeAnalysis;

namespace Murvel.Model.Shop;

/// <summary>The symbols of the currencies that stores charge in.</summary>
public static class CurrencyTools
{
    // Written out, since the game is built without culture data.
    private static readonly FrozenDictionary<string, string> IsoCurrencyCodeToSymbol = new (string Symbol, string Codes)[]
    {
        ("$", "USD CAD AUD NZD MXN ARS CLP COP SGD"), ("€", "EUR"), ("£", "GBP"), ("¥", "JPY CNY"), ("₩", "KRW"), ("₽", "RUB"),
        ("₴", "UAH"), ("₸", "KZT"), ("₺", "TRY"), ("₹", "INR"), ("₪", "ILS"), ("₫", "VND"), ("₱", "PHP"), ("฿", "THB"), ("₦", "NGN"),
        ("₾", "GEL"), ("₡", "CRC"), ("R$", "BRL"), ("HK$", "HKD"), ("NT$", "TWD"), ("kr", "SEK NOK"), ("kr.", "DKK"), ("zł", "PLN"),
        ("Kč", "CZK"), ("Ft", "HUF"), ("lei", "RON"), ("CHF", "CHF"), ("R", "ZAR"), ("Rp", "IDR"), ("RM", "MYR"), ("S/", "PEN"),
        ("Rs", "PKR"), ("د.إ.", "AED"), ("ر.س.", "SAR"), ("ر.ق.", "QAR"), ("ج.م.", "EGP"),
    }
    .SelectMany(row => row.Codes.Split(' ').Select(code => KeyValuePair.Create(code, row.Symbol)))
    .ToFrozenDictionary();

    public static bool TryGetCurrencySymbol(string? isoCode, [NotNullWhen(true)] out string? symbol) =>
        IsoCurrencyCodeToSymbol.TryGetValue(isoCode ?? "", out symbol);
}
