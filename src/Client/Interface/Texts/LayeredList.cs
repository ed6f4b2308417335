namespace Murvel.Client.Interface;

/// <summary>A set of words as a tree of their letters.</summary>
internal sealed class LayeredList
{
    private readonly Dictionary<char, LayeredList> _children = [];
    private bool _isWordEndsHere;

    public void AddWord(string word)
    {
        var node = this;
        foreach (var letter in word)
            node = node._children.TryGetValue(letter, out var child) ? child : node._children[letter] = new LayeredList();
        node._isWordEndsHere = true;
    }

    /// <returns>The length of the shortest word with which the text begins; 0 for none.</returns>
    public int FindWord(ReadOnlySpan<char> text)
    {
        var node = this;
        for (var i = 0; i < text.Length && node._children.TryGetValue(text[i], out node); i++)
        {
            if (node._isWordEndsHere)
                return i + 1;
        }

        return 0;
    }
}
