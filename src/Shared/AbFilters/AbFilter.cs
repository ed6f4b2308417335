namespace Murvel.Shared.AbFilters;

/// <summary>
/// Tells whether a user belongs to the audience of an A/B test, which a text such as
/// "platform = 'android' AND player_level >= 5" describes.
/// </summary>
public static class AbFilter
{
    /// <summary>No filter takes everyone, and any filter nobody who is unknown. Errors in the filter pass through.</summary>
    public static bool TryFilter(string? filter, IFilterData? userData) =>
        string.IsNullOrEmpty(filter) || (userData != null && Filter(filter, userData));

    public static bool Filter(string? filter, IFilterData? userData)
    {
        if (string.IsNullOrEmpty(filter) || userData == null)
            throw new ArgumentException("filter string or user data is null");

        return new FilterInterpreter(new Parser(new Lexer(filter))).Evaluate(userData);
    }
}
