/*
 * Records replays with ReplayRecorder, closes them into bytes and reads them back with
 * ReplayPlayer or ReplayPlayerDispatcher. Finish and Open pass the same addend, key and modulus,
 * since the mask over the bytes depends on all three. Fight builds the six-record replay that
 * several tests use. Opening with decryption unmasks the caller's array in place, so a test that
 * looks at masked bytes does so before Open, and one that opens the same bytes again must copy
 * them or switch decryption off.
 */
using System.Numerics;
using System.Text.Json;
using CsCheck;
using Murvel.Shared.Data;
using Murvel.Shared.Replay;
using Murvel.Shared.Replay.Views;

namespace Murvel.Shared.Tests.Replay;

public class ReplayTests
{
    private const int Addend = 77;
    private const int Modulus = 251;
    private const string Key = "assault_5";

    private static ReplayRecorder NewRecorder() => new(ReplayMeta.LatestFormat, 64);

    private static byte[] Finish(ReplayRecorder recorder) => recorder.Finish(Addend, Key, Modulus, 120, "1.2.3").Bytes;

    private static ReplayPlayer Open(byte[] bytes, bool decrypt = true) => new(bytes, Addend, Key, Modulus, decrypt);

    /// <summary>
    /// Writes the start, characters with ids 0 and 1, and two positions for character 1 with a time
    /// record between them.
    /// </summary>
    private static byte[] Fight()
    {
        var recorder = NewRecorder();
        recorder.AcquireNewAndWrite<StartReplayView>(view => view.StartTime = 1.7e9);
        recorder.AcquireNewAndWrite<CharacterReplayView>(view =>
            (view.Name, view.Position, view.Rotation, view.IsDead) = ("Жан", new Vector3(1, 2, 3), new Vector3(4, 5, 6), true));
        recorder.AcquireNewAndWrite<CharacterReplayView>(view => view.Name = "b");
        recorder.AcquireAndWrite<CharacterPositionReplayView>(1, view => view.Position = new Vector3(7, 0, 8));
        recorder.AcquireAndWrite<TimeReplayView>(0, view => view.TimeOffsetMs = 500);
        recorder.AcquireAndWrite<CharacterPositionReplayView>(1, view => view.Position = new Vector3(9, 0, 10));
        return Finish(recorder);
    }

    [Fact]
    public void AFightReadsBackAsItWasRecorded()
    {
        using var player = Open(Fight());
        var header = player.Header;
        Assert.Equal(("TOLVOREP1", Key, 6, 120, "1.2.3"), (
            player.FormatVersion, header.AsString("key"), player.Count, header.AsInt("build_number"), header.AsString("version")));

        using var views = player.ReadAllReplay().GetEnumerator();
        ReplayView Next() => views.MoveNext() ? views.Current : throw new EndOfStreamException();

        Assert.Equal(1.7e9, Assert.IsType<StartReplayView>(Next()).StartTime);
        var character = Assert.IsType<CharacterReplayView>(Next());
        // Only x and z of a position and y of a rotation are stored, so (1, 2, 3) comes back as
        // (1, 0, 3) and (4, 5, 6) as (0, 5, 0).
        Assert.Equal(("Жан", new Vector3(1, 0, 3), new Vector3(0, 5, 0), true), (character.Name, character.Position, character.Rotation, character.IsDead));
        Assert.Equal(1, Next().InstanceId);
        var position = Assert.IsType<CharacterPositionReplayView>(Next());
        Assert.Equal(new Vector3(7, 0, 8), position.Position);
        Next();
        // The player reuses one view per kind and id, so the object returned two records earlier
        // now holds the new position. Callers must take the values they need before reading on.
        Assert.Same(position, Next());
        Assert.Equal(new Vector3(9, 0, 10), position.Position);
        Assert.True(player.IsEmpty);
        Assert.False(views.MoveNext());
    }

    [Fact]
    public void AnEmptyReplayHasAFinishedDeflateStream()
    {
        var bytes = Finish(NewRecorder());
        // 03 00 is a final deflate block with nothing but its end mark. The mask is 77 + 913 % 251
        // = 237, so the file itself ends in EE ED.
        Assert.Equal([0x03, 0x00], bytes[^2..].Select(b => b ^ (Addend + 913 % Modulus)));
        using var player = Open(bytes);
        Assert.True(player.IsEmpty);
    }

    // Files of players' devices and the server hold these bytes.
    [Fact]
    public void TheFormatIsFixedByteForByte()
    {
        var recorder = NewRecorder();
        recorder.AcquireNewAndWrite<CharacterReplayView>(view => (view.Name, view.IsDead) = ("é", true));
        recorder.AcquireAndWrite<CharacterHitReplayView>(0, view => (view.AttackerInstanceId, view.DamagePenetrated) = (-1, 258));
        var bytes = Finish(recorder);

        // The letters of the key add up to 913.
        const byte Mask = Addend + 913 % Modulus;
        // Must run before Open, which unmasks the array in place. One byte precedes the header
        // text, whose first two fields take 20 characters with their commas.
        Assert.Equal("TOLVOREP1,assault_5,"u8, bytes.Select(b => (byte)(b ^ Mask)).Skip(1).Take(20).ToArray());
        using var player = Open(bytes);
        // A record starts with its code and instance id as little-endian 16-bit numbers, here 4
        // and 0. Then come the string with its UTF-8 length 2, three floats for the stored axes,
        // and the flag. In the second record -1 takes two bytes and 258 takes four. ReadBytes
        // returns fewer than 100 bytes at the end of the stream, so nothing may follow these 34.
        Assert.Equal(
            "04000000" + "02C3A9" + "00000000" + "00000000" + "00000000" + "01" + "07000000" + "FFFF" + "02010000" + "00000000",
            Convert.ToHexString(player.Reader.ReadBytes(100)));
    }

    [Fact]
    public void EveryKindOfRecordSurvivesWithAllItsFields()
    {
        Assert.Equal(Enumerable.Range(1, 19), ReplayMeta.ReplayViewFormats[ReplayMeta.LatestFormat].Values.Select(code => (int)code));
        foreach (var type in ReplayMeta.ReplayViewFormats[ReplayMeta.LatestFormat].Keys.Where(type => type != typeof(AssaultReplayView)))
        {
            var view = (ReplayView)Activator.CreateInstance(type)!;
            // Inherited fields are left at their defaults on both sides.
            foreach (var field in type.GetFields().Where(field => field.DeclaringType == type))
                field.SetValue(view, Sample(field.FieldType, field.Name));

            var data = new MemoryStream();
            view.Save(new BinaryWriter(data));
            var copy = (ReplayView)Activator.CreateInstance(type)!;
            data.Position = 0;
            copy.Load(new BinaryReader(data));
            Assert.Equivalent(view, copy, strict: true);
            // Load must consume exactly what Save wrote, or the next record would be read from the
            // wrong place.
            Assert.Equal(data.Length, data.Position);
        }

        // Numbers come from the length of the field name, 16 for DamagePenetrated, so swapped
        // fields show up when their names differ in length. Vectors use only axes that the format
        // keeps.
        static object Sample(Type type, string name) => type switch
        {
            _ when type == typeof(string) => name,
            _ when type == typeof(bool) => true,
            _ when type == typeof(Vector3) => name == "Rotation" ? new Vector3(0, 90, 0) : new Vector3(name.Length, 0, -1),
            _ => Convert.ChangeType(name.Length, type),
        };
    }

    [Fact]
    public void TheAssaultTravelsAsJson()
    {
        var recorder = NewRecorder();
        recorder.AcquireNewAndWrite<AssaultReplayView>(view => view.AssaultData = new AssaultData { Id = Key, AttackMemberUids = ["u1"] });
        using var player = Open(Finish(recorder));
        var assault = Assert.IsType<AssaultReplayView>(player.ReadAllReplay().Single()).AssaultData;
        Assert.Equal((Key, "u1"), (assault.Id, assault.AttackMemberUids.Single()));
    }

    [Fact]
    public void ADispatcherReadsOverWhatNobodyHandles()
    {
        var names = new List<string>();
        using var dispatcher = new ReplayPlayerDispatcher(Open(Fight())).AddHandler<CharacterReplayView>(view => names.Add(view.Name));
        Assert.Throws<ArgumentException>(() => dispatcher.AddHandler<CharacterReplayView>(_ => { }));
        var records = 0;
        // Read returns true for the four records without a handler too.
        while (dispatcher.Read())
            records++;
        Assert.Equal(6, records);
        Assert.Equal(["Жан", "b"], names);
    }

    [Fact]
    public void ASecondPlayerReadsTheUnmaskedBytes()
    {
        var bytes = Fight();
        using var first = Open(bytes);
        using var second = Open(bytes, decrypt: false);
        Assert.Equal(first.ReadAllReplay().Count(), second.ReadAllReplay().Count());
        // The array is already unmasked, so applying the mask again garbles it.
        Assert.ThrowsAny<Exception>(() => Open(bytes));
    }

    [Fact]
    public void NewIdsCountTheViewsOfAKind()
    {
        var table = new ReplayViewTable();
        Assert.Equal(5, table.Acquire<TimeReplayView>(5).InstanceId);
        // The new id is the number of views of that kind in the table, 1 here, and not one more
        // than the highest id, 5.
        Assert.Equal(1, table.AcquireNew<TimeReplayView>().InstanceId);
        Assert.Equal(0, table.AcquireNew<StartReplayView>().InstanceId);
    }

    [Fact]
    public void ARecordThatCanNotBeReadEndsTheReplayAndTellsTheViewer()
    {
        var recorder = NewRecorder();
        recorder.AcquireNewAndWrite<StartReplayView>(_ => { });
        // No kind of view has code 99. The reader cannot tell how long such a record is, so the
        // time record after it is lost as well.
        recorder.Writer.Write((short)99);
        recorder.AcquireNewAndWrite<TimeReplayView>(_ => { });

        var errors = 0;
        using var dispatcher = new ReplayPlayerDispatcher(Open(Finish(recorder))).SubscribeOnError(() => errors++);
        Assert.True(dispatcher.Read());
        Assert.False(dispatcher.Read());
        Assert.Equal(1, errors);
    }

    [Fact]
    public void DamageGivesErrorsOfKnownKinds()
    {
        var whole = Fight();
        Gen.Select(Gen.Int[0, whole.Length], Gen.Select(Gen.Int[0, whole.Length - 1], Gen.Byte).Array[0, 3]).Sample((length, changes) =>
        {
            // Copied because Open writes to the array and the samples share the original.
            var bytes = whole.ToArray();
            foreach (var (at, value) in changes)
                bytes[at] = value;
            Array.Resize(ref bytes, length);
            var error = Record.Exception(() =>
            {
                using var player = Open(bytes);
                // A damaged count can be negative and then yields no records. If this assertion
                // fails, its exception is caught too, but its type is not in the list below, so
                // the test still fails.
                Assert.Equal(Math.Max(0, player.Count), player.ReadAllReplay().Count());
            });
            Assert.True(
                error is null or IOException or InvalidDataException or KeyNotFoundException or FormatException
                    or IndexOutOfRangeException or OverflowException or JsonException or InvalidCastException,
                error?.ToString());
        }, iter: 3000);
    }

    [Fact]
    public void AFewBytesThatUnpackToGigabytesAreRefused()
    {
        var recorder = NewRecorder();
        // Code 11 and id 0, followed by a length prefix of int.MaxValue and 100 MiB of zeros,
        // which deflate to a small file.
        recorder.Writer.Write(new byte[] { 11, 0, 0, 0 });
        recorder.Writer.Write7BitEncodedInt(int.MaxValue);
        var zeros = new byte[1 << 20];
        for (var i = 0; i < 100; i++)
            recorder.Writer.Write(zeros);
        recorder.AcquireNewAndWrite<StartReplayView>(_ => { });

        using var player = Open(Finish(recorder));
        Assert.Throws<InvalidDataException>(() => player.ReadAllReplay().Count());
    }
}
