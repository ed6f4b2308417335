/*
 * Holds the state of a text field apart from its drawing. Caret and Anchor are indices into Text
 * from 0 to its length, and the selection lies between them, in either order. Handle turns the
 * keys of a frame into at most one action. Typing, pasting, cutting and deleting all end in
 * Insert, while Replace sets the whole text from code. Changed is raised only after text and caret
 * agree again.
 */
using Murvel.Platform.Input;

namespace Murvel.Platform.Ui;

/// <summary>A text with a caret and a selection, and what the keys do to them.</summary>
internal sealed class TextEditor
{
    public event Action? Changed;

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the caret when there is none.</summary>
    public int Anchor { get; private set; }

    /// <summary>
    /// Counted in UTF-16 units; zero or less means no limit.
    /// </summary>
    public int Limit { get; set; }

    /// <summary>
    /// Gets the text so far, the place and the character, and returns what to write there; '\0'
    /// drops the character.
    /// </summary>
    public Func<string, int, char, char>? Validator { get; set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public void MoveTo(int index, bool select)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!select)
            Anchor = Caret;
    }

    /// <summary>
    /// Goes past Validator and Limit. The same text returns false and leaves caret and selection as
    /// they are.
    /// </summary>
    public bool Replace(string text)
    {
        if (text == Text)
            return false;
        Text = text;
        MoveTo(text.Length, select: false);
        Changed?.Invoke();
        return true;
    }

    /// <summary>Writes over the selection what the validator and the limit let through.</summary>
    public void Insert(string added)
    {
        var before = Text;
        // The selection goes first, so that its room counts towards the limit: with Limit 5 and
        // "ell" selected in "hello", inserting "abcd" gives "habco" and drops the d.
        var (text, at) = (Text.Remove(SelectionStart, SelectionEnd - SelectionStart), SelectionStart);
        foreach (var character in added)
        {
            if (Limit > 0 && text.Length >= Limit)
                break;
            var accepted = Validator?.Invoke(text, at, character) ?? character;
            if (accepted == '\0')
                continue;
            text = text.Insert(at, accepted.ToString());
            at++;
        }
        Text = text;
        MoveTo(at, select: false);
        // Writing the same over a selection moves the caret but tells nobody.
        if (text != before)
            Changed?.Invoke();
    }

    /// <summary>Does what the keys of this frame say; false if there was nothing.</summary>
    public bool Handle(InputState input)
    {
        var command = Held(input, Key.LeftControl, Key.RightControl) || Held(input, Key.LeftSuper, Key.RightSuper);
        var select = Held(input, Key.LeftShift, Key.RightShift);
        // The first match wins, so shortcuts come before typed text, which is ignored while
        // command is held. Without shift, Left and Right first collapse a selection to its start
        // or end.
        if (command && input.Pressed(Key.A))
            SelectAll();
        else if (command && (input.Pressed(Key.C) || input.Pressed(Key.X)))
            Take(input);
        else if (command && input.Repeated(Key.V))
            Insert(input.Clipboard.ReplaceLineEndings(" "));
        else if (input.Repeated(Key.Backspace))
            Delete(Anchor == Caret ? (command ? WordBefore() : Before()) : Anchor);
        else if (input.Repeated(Key.Delete))
            Delete(Anchor == Caret ? (command ? WordAfter() : After()) : Anchor);
        else if (input.Repeated(Key.Left))
            MoveTo(!select && Anchor != Caret ? SelectionStart : command ? WordBefore() : Before(), select);
        else if (input.Repeated(Key.Right))
            MoveTo(!select && Anchor != Caret ? SelectionEnd : command ? WordAfter() : After(), select);
        else if (input.Pressed(Key.Home))
            MoveTo(0, select);
        else if (input.Pressed(Key.End))
            MoveTo(Text.Length, select);
        else if (input.Typed.Length > 0 && !command)
            Insert(input.Typed);
        else
            return false;
        // True means that a key was taken, even if it changed nothing, such as Backspace at the
        // start.
        return true;
    }

    private static bool Held(InputState input, Key left, Key right) => input.Held(left) || input.Held(right);

    /// <summary>
    /// Copies for both keys and cuts for X; without a selection the clipboard keeps what it has.
    /// </summary>
    private void Take(InputState input)
    {
        if (Anchor == Caret)
            return;
        input.Clipboard = Text[SelectionStart..SelectionEnd];
        if (input.Pressed(Key.X))
            Insert("");
    }

    /// <summary>
    /// Selects from the caret to the given index and writes nothing over it. If that index is the
    /// caret, nothing changes.
    /// </summary>
    private void Delete(int to)
    {
        Anchor = to;
        Insert("");
    }

    // A character outside the basic plane takes two places.
    private int Before() => Caret > 1 && char.IsLowSurrogate(Text[Caret - 1]) ? Caret - 2 : Math.Max(0, Caret - 1);

    private int After() => Caret + 1 < Text.Length && char.IsHighSurrogate(Text[Caret]) ? Caret + 2 : Math.Min(Text.Length, Caret + 1);

    /// <summary>
    /// Skips spaces, then the word before them: from the end of "one two " it goes from 8 to 4.
    /// </summary>
    private int WordBefore()
    {
        var at = Caret;
        while (at > 0 && char.IsWhiteSpace(Text[at - 1]))
            at--;
        while (at > 0 && !char.IsWhiteSpace(Text[at - 1]))
            at--;
        return at;
    }

    /// <summary>
    /// Skips the rest of the word, then the spaces, to land on the next word: in "one two" from 1
    /// to 4.
    /// </summary>
    private int WordAfter()
    {
        var at = Caret;
        while (at < Text.Length && !char.IsWhiteSpace(Text[at]))
            at++;
        while (at < Text.Length && char.IsWhiteSpace(Text[at]))
            at++;
        return at;
    }
}
