using System.Net;
using System.Text;
using Murvel.Client.Interface;

namespace Murvel.Client.Support;

/// <summary>Opens the player's mail program with a letter that is ready to be sent.</summary>
public static class MailFormer
{
    public static void FormMail(Action<StringBuilder> onMailTo, Action<StringBuilder> onSubject, Action<StringBuilder> onBody)
    {
        var link = new StringBuilder("mailto:");
        onMailTo(link);
        onSubject(link.Append("?subject="));
        onBody(link.Append("&body="));
        StoreConfig.OpenMail(link.ToString());
    }

    /// <summary>Mail programs take "+" for what it is, so spaces have their number.</summary>
    public static string EscapeUrl(string text) => WebUtility.UrlEncode(text).Replace("+", "%20", StringComparison.Ordinal);

    public static void AppendAndEscape(StringBuilder sb, string text) => sb.Append(EscapeUrl(text));
}
