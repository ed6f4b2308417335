using System.Text;

namespace Murvel.Model.Story;

/// <summary>Fills values into translated texts.</summary>
public static class LocalizationHelper
{
    /// <summary>Replaces each name in braces by its value; a name without a value stays as it is written.</summary>
    public static string ReplaceTokens(string localizedText, IReadOnlyDictionary<string, string>? tokenDict)
    {
        if (tokenDict is not { Count: > 0 } || !localizedText.Contains('{'))
            return localizedText;
        var result = new StringBuilder(localizedText.Length * 2);
        int copied = 0;
        while (localizedText.IndexOf('{', copied) is >= 0 and var open && localizedText.IndexOf('}', open) is >= 0 and var close)
        {
            if (tokenDict.TryGetValue(localizedText[(open + 1)..close], out string? value))
                result.Append(localizedText, copied, open - copied).Append(value);
            else
                result.Append(localizedText, copied, close + 1 - copied);
            copied = close + 1;
        }
        return result.Append(localizedText, copied, localizedText.Length - copied).ToString();
    }
}
