/*
 * Turns a table of symbols, each with the codes that use it, into a dictionary from code to
 * symbol, which TryGetCurrencySymbol reads. The row with DKK and ISK, for instance, gives two
 * entries. Codes have to be parted by exactly one space, because Split would turn a second one
 * into an empty code. A code listed in two rows raises no error: ToFrozenDictionary keeps the
 * later symbol. Several currencies share a symbol, so it can't be turned back into a code.
 */
using System.Collections.Frozen;
using System.Diagnostics.CodeAnalysis;

namespace Murvel.Model.Shop;

/// <summary>The local symbol of every currency that some country uses.</summary>
public static class CurrencyTools
{
    // Written out, since the game is built without culture data.
    private static readonly FrozenDictionary<string, string> IsoCurrencyCodeToSymbol = new (string Symbol, string Codes)[]
    {
        ("$", "ARS AUD BBD BMD BND BSD BZD CAD CLP COP CUP FJD GYD JMD KYD LRD MXN NAD NZD SBD SGD SRD TTD TWD USD UYU XCD"),
        ("€", "EUR"), ("£", "FKP GBP GIP SHP SSP"), ("¥", "CNY JPY"), ("د.إ.", "AED"), ("؋", "AFN"), ("Lekë", "ALL"),
        ("֏", "AMD"), ("NAf.", "ANG"), ("Kz", "AOA"), ("Afl.", "AWG"), ("₼", "AZN"), ("КМ", "BAM"), ("৳", "BDT"), ("лв.", "BGN"),
        ("د.ب.", "BHD"), ("FBu", "BIF"), ("Bs", "BOB"), ("R$", "BRL"), ("Nu.", "BTN"), ("P", "BWP"), ("Br", "BYN"), ("FC", "CDF"),
        ("CHF", "CHF"), ("₡", "CRC"), ("Kč", "CZK"), ("Fdj", "DJF"), ("kr.", "DKK ISK"), ("RD$", "DOP"), ("د.ج.", "DZD"),
        ("ج.م.", "EGP"), ("Nfk", "ERN"), ("ብር", "ETB"), ("₾", "GEL"), ("GH₵", "GHS"), ("D", "GMD"), ("FG", "GNF"), ("Q", "GTQ"),
        ("HK$", "HKD"), ("L", "HNL MDL"), ("G", "HTG"), ("Ft", "HUF"), ("Rp", "IDR"), ("₪", "ILS"), ("₹", "INR"), ("د.ع.", "IQD"),
        ("IRR", "IRR"), ("د.أ.", "JOD"), ("Ksh", "KES"), ("сом", "KGS"), ("៛", "KHR"), ("CF", "KMF"), ("KPW", "KPW"),
        ("₩", "KRW"), ("د.ك.", "KWD"), ("₸", "KZT"), ("₭", "LAK"), ("ل.ل.", "LBP"), ("රු.", "LKR"), ("د.ل.", "LYD"),
        ("د.م.", "MAD"), ("Ar", "MGA"), ("ден.", "MKD"), ("K", "MMK PGK ZMW"), ("₮", "MNT"), ("MOP$", "MOP"), ("أ.م.", "MRU"),
        ("Rs", "MUR PKR"), ("Rf", "MVR"), ("MK", "MWK"), ("RM", "MYR"), ("MTn", "MZN"), ("₦", "NGN"), ("C$", "NIO"),
        ("kr", "NOK SEK"), ("नेरू", "NPR"), ("ر.ع.", "OMR"), ("B/.", "PAB"), ("S/", "PEN"), ("₱", "PHP"), ("zł", "PLN"),
        ("Gs.", "PYG"), ("ر.ق.", "QAR"), ("RON", "RON"), ("RSD", "RSD"), ("₽", "RUB"), ("RF", "RWF"), ("ر.س.", "SAR"),
        ("SR", "SCR"), ("ج.س.", "SDG"), ("Le", "SLE"), ("S", "SOS"), ("Db", "STN"), ("ل.س.", "SYP"), ("E", "SZL"), ("฿", "THB"),
        ("сом.", "TJS"), ("TMT", "TMT"), ("د.ت.", "TND"), ("T$", "TOP"), ("₺", "TRY"), ("TSh", "TZS"), ("₴", "UAH"),
        ("USh", "UGX"), ("сўм", "UZS"), ("Bs.S", "VES"), ("₫", "VND"), ("VT", "VUV"), ("WS$", "WST"), ("FCFA", "XAF"),
        ("F CFA", "XOF"), ("FCFP", "XPF"), ("ر.ي.", "YER"), ("R", "ZAR"),
    }
    .SelectMany(row => row.Codes.Split(' ').Select(code => KeyValuePair.Create(code, row.Symbol)))
    .ToFrozenDictionary();

    /// <summary>
    /// Codes are matched with case, so USD is found and usd is not. A null code is replaced first,
    /// since the dictionary throws on a null key; like an unknown code, it gives false and a null
    /// symbol.
    /// </summary>
    public static bool TryGetCurrencySymbol(string? isoCode, [NotNullWhen(true)] out string? symbol) =>
        IsoCurrencyCodeToSymbol.TryGetValue(isoCode ?? "", out symbol);
}
