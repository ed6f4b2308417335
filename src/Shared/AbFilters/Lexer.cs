/*
 * Does all its work in the constructor: blanks are skipped, one word is read and _offset moves
 * behind it until the text ends, so Lexems is complete before Parser copies it.
 */
namespace Murvel.Shared.AbFilters;

/// <summary>Takes a filter text apart into its words.</summary>
public sealed class Lexer
{
    private const string _spaceChars = " \t\r\n";

    private readonly string _source;
    private int _offset;

    public Lexer(string source)
    {
        _source = source;
        while (SkipSpaces())
        {
            // Each definition takes at least one character, so _offset grows with each word and
            // the loop ends.
            var lexem = Read();
            _offset = lexem.Offset;
            Lexems.Add(lexem);
        }
    }

    public List<Lexem> Lexems { get; } = [];

    private bool SkipSpaces()
    {
        while (_offset < _source.Length && _spaceChars.Contains(_source[_offset]))
            _offset++;
        return _offset < _source.Length;
    }

    private Lexem Read()
    {
        foreach (var (text, type) in LexemDefinitions.Statics)
        {
            if (string.CompareOrdinal(_source, _offset, text, 0, text.Length) == 0)
                return new Lexem(type, text, _offset + text.Length, text.Length);
        }

        // Reached only when no fixed word fits. 1.2.3 must meet the Version pattern before
        // DoubleNumber, which would take 1.2 and leave .3 behind.
        foreach (var (pattern, type) in LexemDefinitions.Dynamics)
        {
            if (pattern.Match(_source, _offset) is { Success: true } match)
                return new Lexem(type, match.Value, _offset + match.Length, match.Length);
        }

        throw new FormatException($"Unknown lexem at {_offset}! value= {_source[_offset]}");
    }
}
