/*
 * Turns property names into the snake case used for column and table names. ToSnakeCase walks the
 * name once, and its state remembers what the last character was, so that underscores fall only
 * between words. EndsAcronym looks one character ahead for runs of capitals.
 */
using System.Text;

namespace Murvel.Shared.Csv;

public static class CsvSnakeCase
{
    private enum SnakeCaseState
    {
        Start,
        Lower,
        Upper,
        NewWord,
    }

    /// <summary>The column name of a property: "UserID" gives "user_id", "HTTPReply" gives "http_reply".</summary>
    public static string? ToSnakeCase(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return name;

        var result = new StringBuilder(name.Length + 4);
        var state = SnakeCaseState.Start;
        for (var i = 0; i < name.Length; i++)
        {
            var c = name[i];
            if (c == ' ')
            {
                // Spaces are not copied; one inside the name only marks a word break, so leading
                // and trailing spaces leave no underscore.
                if (state != SnakeCaseState.Start)
                    state = SnakeCaseState.NewWord;
            }
            else if (c == '_')
            {
                result.Append(c);
                // Back to Start, so a capital after an underscore adds no second one: "User_ID"
                // gives "user_id".
                state = SnakeCaseState.Start;
            }
            else if (char.IsUpper(c))
            {
                if (state is SnakeCaseState.Lower or SnakeCaseState.NewWord || (state == SnakeCaseState.Upper && EndsAcronym(name, i)))
                    result.Append('_');
                result.Append(char.ToLowerInvariant(c));
                state = SnakeCaseState.Upper;
            }
            else
            {
                if (state == SnakeCaseState.NewWord)
                    result.Append('_');
                // Digits land here too and count as small letters: "Area2D" gives "area2_d".
                result.Append(c);
                state = SnakeCaseState.Lower;
            }
        }

        return result.ToString();
    }

    // A capital after others begins a word when a small letter follows it.
    private static bool EndsAcronym(string name, int index) =>
        index + 1 < name.Length && !char.IsUpper(name[index + 1]) && name[index + 1] != '_';
}
