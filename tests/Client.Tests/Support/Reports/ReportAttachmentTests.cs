/*
 * Checks what a bug report carries along: the attached log and save, and the journal that tells a
 * crashed run from one that ended. Each test works on real files in a temporary folder of its own,
 * which Dispose deletes with everything in it. The journal is tested by creating a new
 * CrashJournal on the same folder, since that is how a later run learns of an earlier one.
 */
using System.Text;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Support;

public sealed class ReportAttachmentTests : IDisposable
{
    private const string Key = "0123456789abcdef0123456789abcdef";

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void NeitherTheSaveNorALogHoldsTheKeyToTheAccount()
    {
        var saves = new LocalSaveSystem(new SaveFolder(_folder), new Log());
        saves.Init();
        saves.Save(new() { Player = new() { Uid = "ann", Auth = Key, Name = new() { Value = "Ann" } } }, out _);
        // The key stands at the very end, behind 600,000 other characters, so it lies within the
        // tail of the log. The length checked below shows that the log was shortened, to between
        // 500,000 and 530,000 bytes.
        File.WriteAllText(Path.Combine(_folder, "output_log4net.txt"), $"{new string('x', 600_000)}\nGET /main/ann/{Key}/get");

        var files = ReportAttachments.Collect(saves, _folder, [Key, ""], _ => Assert.Fail());

        Assert.Equal(["log", "save"], files.Keys.Order());
        Assert.DoesNotContain(Key, Encoding.UTF8.GetString(files["log"]));
        Assert.InRange(files["log"].Length, 500_000, 530_000);
        var save = CryptoApi.DecompressBase64Alloc(Encoding.ASCII.GetString(files["save"]), limitCheck: true);
        Assert.DoesNotContain(Key, save);
        // The uid must still be there, which shows that the save was cleaned of the key and not
        // simply emptied.
        Assert.Contains("ann", save);
    }

    [Fact]
    public async Task OnlyARunWithoutAnEndLeavesItsFacts()
    {
        var first = new CrashJournal(_folder, new Log());
        Assert.Null(first.LastCrash);
        first.Note(new Dictionary<string, string> { ["brk_location"] = "field" }, version: 1);
        // The note is written in the background, so the next journal may only read the file after
        // this.
        await first.Writing;
        Assert.Equal("field", new CrashJournal(_folder, new Log()).LastCrash!["brk_location"]);
        // A journal cut off in the middle of writing still counts as a crash, even though its
        // facts can't be read.
        await File.WriteAllTextAsync(Path.Combine(_folder, "run.json"), "{ cut");
        Assert.NotNull(new CrashJournal(_folder, new Log()).LastCrash);
        first.End();
        Assert.Null(new CrashJournal(_folder, new Log()).LastCrash);
    }
}
