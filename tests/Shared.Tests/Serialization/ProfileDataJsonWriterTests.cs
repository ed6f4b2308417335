/*
 * Pins down the exact JSON text that the profile writer produces, from single numbers up to whole
 * inventories. The first tests call the writer directly and read the result from the builder it
 * shares with the test. The last two go through the generated serializers, and the final one also
 * reads the text back. xUnit makes a new instance of the class for each test case, so the builder
 * starts empty each time.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public class ProfileDataJsonWriterTests
{
    private readonly CustomStringBuilder _text = new(4);
    private readonly ProfileDataJsonWriter _writer;

    public ProfileDataJsonWriterTests() => _writer = new ProfileDataJsonWriter(_text);

    /// <summary>
    /// Values round to five decimals and lose trailing zeros, so 99999.999996 carries over to
    /// 100000 and 1e-7 becomes 0. Results outside plus or minus 2147483647 are held at that bound,
    /// and NaN comes out as the upper one.
    /// </summary>
    [Theory]
    [InlineData(3, "3")]
    [InlineData(1.5, "1.5")]
    [InlineData(0.1f, "0.1")]
    [InlineData(1.05, "1.05")]
    [InlineData(-0.25, "-0.25")]
    [InlineData(-1.25, "-1.25")]
    [InlineData(2.000004, "2")]
    [InlineData(0.123456, "0.12346")]
    [InlineData(123.4567891, "123.45679")]
    [InlineData(1e-7, "0")]
    [InlineData(0.00005, "0.00005")]
    [InlineData(99999.999996, "100000")]
    [InlineData(2147483647.0, "2147483647")]
    [InlineData(3e9, "2147483647")]
    [InlineData(-2147483648.0, "-2147483647")]
    [InlineData(double.PositiveInfinity, "2147483647")]
    [InlineData(double.NaN, "2147483647")]
    public void FractionsHaveFiveDecimalsAndNoExponent(double value, string expected)
    {
        _writer.WriteValue(value);

        Assert.Equal(expected, _text.ToString());
    }

    /// <summary>
    /// Whole numbers take the long overload, which has no such bound: long.MinValue keeps its
    /// digits.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(-7, "-7")]
    [InlineData(int.MinValue, "-2147483648")]
    [InlineData(long.MinValue, "-9223372036854775808")]
    [InlineData(1234567890123, "1234567890123")]
    public void IntegersKeepTheirWholeRange(long value, string expected)
    {
        _writer.WriteValue(value);

        Assert.Equal(expected, _text.ToString());
    }

    /// <summary>
    /// Three equal parts shrink to the first and a comma, so 2,2,2 gives "2,". Otherwise a zero
    /// part is left empty, as in ",1,", while NaN is spelled out as 0.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 2, "\"2,\"")]
    [InlineData(0, 0, 0, "\"0,\"")]
    [InlineData(1.5f, 0, -2, "\"1.5,,-2\"")]
    [InlineData(0, 1, 0, "\",1,\"")]
    [InlineData(float.NaN, float.NaN, float.NaN, "\"0,\"")]
    [InlineData(float.NaN, 1, 2, "\"0,1,2\"")]
    public void VectorsArePacked(float x, float y, float z, string expected)
    {
        _writer.WriteVector3(x, y, z);

        Assert.Equal(expected, _text.ToString());
    }

    [Fact]
    public void PlayersTextsAreEscapedInRuns()
    {
        _writer.WriteUnicodeString("ab\t\"é\\\n\r\u0001c\u007f😀");

        Assert.Equal("""
            "ab\t\"\u00E9\\\n\r\u0001c
            """ + "\u007f" + """
            \uD83D\uDE00"
            """, _text.ToString());
    }

    [Fact]
    public void DefaultsSpendNeitherKeyNorComma()
    {
        // The flag is passed by reference through the calls so that a comma comes only after a
        // pair was really written; the five skipped defaults leave it alone, and "f" follows the
        // brace directly.
        bool next = false;
        _writer.WriteDictionaryStart();
        _writer.WriteKeyValue(ref next, "a", 0);
        _writer.WriteKeyValue(ref next, "b", -0f);
        _writer.WriteKeyValue(ref next, "c", "");
        _writer.WriteKeyVector3(ref next, "d", 0, -0f, 0);
        _writer.WriteKeyBitArray(ref next, "e", []);
        // The test for a default looks at the value before rounding: 0.000001 is not zero, so its
        // key is written although the number rounds to 0.
        _writer.WriteKeyValue(ref next, "f", 0.000001f);
        _writer.WriteKeyValue(ref next, "g", true);
        // A char array is copied in as finished JSON, without quotes or escapes.
        _writer.WriteKeyValue(ref next, "h", "[1]".ToCharArray());
        _writer.WriteDictionaryEnd();

        Assert.Equal("""{"f":0,"g":true,"h":[1]}""", _text.ToString());
        Assert.Throws<NotSupportedException>(() => _writer.WriteKeyValue(ref next, "i", new uint[1]));
    }

    [Fact]
    public void AKindWritesItsTagThenItsOwnFieldsThenItsBases()
    {
        var inventory = new InventoryData
        {
            Id = "bag",
            Cells =
            {
                ["0"] = new InventoryCellData { Stack = new LimitedInventoryStackData { Id = "wood", Amount = 3, Stats = { ["hp"] = 0 } } },
                ["1"] = new InventoryCellData(),
                ["2"] = new InventoryCellData { Stack = new InventoryStackData { Augmentations = { new DurabilityInventoryStackData() } } },
                ["3"] = null!,
            },
        };

        Assert.Equal(
            """{"id":"bag","cells":{"0":{"stack":{"_t":"limited","amount":3,"id":"wood","stats":{}}},"1":{},"2":{"stack":{"augmentations":[{"_t":"durability"}]}}}}""",
            DataUtil.DataToJsonStr(DataToJsonGen.SerializeInventoryData, inventory));
        // List elements are written even when they are zero, since skipping one would shift those
        // after it.
        Assert.Equal("""{"table":[0]}""", DataUtil.DataToJsonStr(DataToJsonGen.SerializeKarmicDiceData, new KarmicDiceData { Table = [0] }));
    }

    [Fact]
    public void ATextThatBreaksTheRulesDoesNotBreakTheSave()
    {
        var data = new InventoryData { Id = "a\"b\\", Cells = { ["\n"] = new InventoryCellData() } };

        // The clone is made by writing and reading JSON, so a quote, backslash or line break left
        // unescaped in a value or key would spoil the copy.
        var copy = DataUtil.DeepClone(DataToJsonGen.SerializeInventoryData, data);

        RecordComparer.AssertEqual(data, copy);
        Assert.NotSame(data.Cells, copy.Cells);
    }
}
