namespace Murvel.Server.Core;

/// <summary>Reads what a row keeps as text. One that is damaged, though the database is whole, holds nobody up but those it belongs to.</summary>
internal static class SavedState
{
    /// <returns>None for a damaged text.</returns>
    public static T? TryRead<T>(string? text, Func<string, T?> read)
        where T : class
    {
        try
        {
            return text is null ? null : read(text);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            return null;
        }
    }
}
