/*
 * Checks which patch notes a player sees after an update: the newest single entry from
 * PatchNotesDescription, and the ordered list that FinePatchNoteHelper selects.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Support;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Support;

public sealed class PatchNotesTests
{
    private static readonly PatchNotesDescription Notes = new(JSONUtil.ReadJsonUnwrap("""
        {
          "patch_notes": [
            { "build_number": 101, "descriptions": { "English": "one" } },
            { "build_number": 103, "descriptions": { "English": "three", "Russian": "три" } },
            { "build_number": 106, "descriptions": { "English": "six" } },
            { "build_number": 107 }
          ]
        }
        """));

    /// <summary>
    /// Builds above the last one seen and up to the current one count, so 100 to 105 gives 103 and
    /// not 101. A language without a text falls back to English, and an entry without any gives an
    /// empty text.
    /// </summary>
    [Theory]
    [InlineData(100, 105, "ru", 103, "три")]
    [InlineData(100, 105, "ar", 103, "three")]
    [InlineData(100, 106, "ru", 106, "six")]
    [InlineData(106, 107, "en", 107, "")]
    public void TheNewestNotesAreShown(int last, int current, string language, int build, string text) =>
        Assert.Equal((build, text), Notes.GetPatchNotes(last, current, Language.Find(language)!));

    [Fact]
    public void NothingNewIsNotShown() => Assert.Null(Notes.GetPatchNotes(103, 105, Language.English));

    [Fact]
    public void LargerNewsComeInOrder()
    {
        // Out of order on purpose. 100 was already seen, 101 is disabled and 105 is newer than the
        // current build, which leaves 102 and 104.
        FinePatchNoteDescription[] all = [New(104, true), New(101, false), New(102, true), New(105, true), New(100, true)];
        Assert.Equal([102, 104], FinePatchNoteHelper.Select(all, last: 100, current: 104).Select(note => note.BuildNumber));

        static FinePatchNoteDescription New(int build, bool enabled) =>
            new(new RawNode { ["build_number"] = build, ["enabled"] = enabled }, TestContent.References);
    }
}
