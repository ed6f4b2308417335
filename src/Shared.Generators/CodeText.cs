/*
 * Builds up source text line by line, with Block indenting by four spaces whatever its callback
 * writes, so nested blocks indent further.
 */
using System.Text;

namespace Murvel.Shared.Generators;

/// <summary>C# text that keeps its own indentation.</summary>
internal sealed class CodeText
{
    private readonly StringBuilder _text = new();
    private int _level;

    /// <summary>
    /// An empty line gets no indentation, so no trailing spaces arise.
    /// </summary>
    public void Line(string text = "") => _text.Append(text.Length == 0 ? "" : new string(' ', _level * 4)).Append(text).Append('\n');

    public void Block(string head, Action content)
    {
        Line(head);
        Line("{");
        _level++;
        content();
        _level--;
        Line("}");
    }

    public override string ToString() => _text.ToString();
}
