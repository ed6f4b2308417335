/*
 * Checks how JsonToData builds records from JSON, by way of a parsed tree (Deserealize) and
 * straight from text (DeserealizeText). ReadBothWays runs both and compares the records, so tests
 * using it hold the two readers to the same rules. A collection or vector of the wrong shape falls
 * back to an empty or zero value, while an amount that cannot be converted and broken syntax
 * throw.
 */
using System.Text.Json;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public class JsonToDataTests
{
    /// <summary>
    /// The tag counts wherever it stands and even if its name is escaped, but a tag in a nested
    /// record does not choose the outer class. A missing, empty, numeric or unsuitable tag gives
    /// the base class, and so do an array and null.
    /// </summary>
    [Theory]
    [InlineData("""{"_t":"limited","amount":3}""", typeof(LimitedInventoryStackData))]
    [InlineData("""{"id":"x","augmentations":[{"id":"y","_t":"durability"}],"_t":"limited","amount":3}""", typeof(LimitedInventoryStackData))]
    [InlineData("""{"\u005ft":"limited"}""", typeof(LimitedInventoryStackData))]
    [InlineData("""{"_t":"building"}""", typeof(InventoryStackData))]
    [InlineData("""{"_t":""}""", typeof(InventoryStackData))]
    [InlineData("""{"_t":7,"id":"x"}""", typeof(InventoryStackData))]
    [InlineData("{}", typeof(InventoryStackData))]
    [InlineData("[]", typeof(InventoryStackData))]
    [InlineData("null", typeof(InventoryStackData))]
    public void TheTagChoosesTheClass(string json, Type expected)
    {
        Assert.IsType(expected, ReadBothWays<InventoryStackData>(json));
    }

    [Fact]
    public void UnknownAndMisshapenValuesAreReadLeniently()
    {
        // An unknown key is skipped, an array for the stats or an object for the augmentations
        // gives an empty collection, and a null number becomes 0.
        var data = ReadBothWays<InventoryStackData>(
            """{"new_key":{"a":[1]},"id":12,"stats":["hp"],"flucts":{"a":null,"b":"1.5"},"is_loot":"True","augmentations":{"a":{}}}""");

        Assert.Equal(("12", true), (data.Id, data.IsLoot));
        Assert.Empty(data.Stats);
        Assert.Empty(data.Augmentations);
        Assert.Equal(new Dictionary<string, float> { ["a"] = 0, ["b"] = 1.5f }, data.Flucts);

        Assert.NotNull(ReadBothWays<InventoryStackData>("""{"augmentations":null,"stats":null}""").Augmentations);
        // A null element becomes a default record, so code that walks the list meets no null here.
        Assert.IsType<InventoryStackData>(ReadBothWays<InventoryStackData>("""{"augmentations":[null]}""").Augmentations[0]);
    }

    /// <summary>
    /// An empty part counts as 0, so 1.5,,2 is (1.5, 0, 2). An array needs all three numbers: [1,2]
    /// gives zeros and does not keep the 1 and 2.
    /// </summary>
    [Theory]
    [InlineData("\"1.5,,2\"", 1.5f, 0, 2)]
    [InlineData("[1,2,3]", 1, 2, 3)]
    [InlineData("[1,2]", 0, 0, 0)]
    [InlineData("{}", 0, 0, 0)]
    public void VectorsAreTextsOrThreeNumbers(string json, float x, float y, float z)
    {
        Assert.Equal(new Vector3Data(x, y, z), JsonToData.Deserealize<Vector3Data>(JSONUtil.ParseJsonText(json)));
        Assert.Equal(new Vector3Data(x, y, z), ReadBothWays<ResourceObjectData>($$"""{"p":{{json}}}""").Position);
    }

    [Fact]
    public void CollectionsAreReadByTheirElements()
    {
        object? json = JSONUtil.ParseJsonText("""{"a":[{"_t":"limited"},{}],"b":1}""");

        var lists = JsonToData.Deserealize<Dictionary<string, List<InventoryStackData>>>(json);

        Assert.IsType<LimitedInventoryStackData>(lists["a"][0]);
        // The 1 under b is not a list and is read as an empty one.
        Assert.Empty(lists["b"]);
        Assert.Throws<NotSupportedException>(() => JsonToData.Deserealize<JsonToDataTests>(json));
        Assert.Throws<NotSupportedException>(() => JsonToData.Deserealize<BitArrayData>(json));
    }

    /// <summary>
    /// 3000000000 is above int.MaxValue, 2147483647. IsType compares the exact class, so both
    /// readers must fail with the same one.
    /// </summary>
    [Theory]
    [InlineData("""{"amount":{}}""", typeof(InvalidCastException))]
    [InlineData("""{"amount":"many"}""", typeof(FormatException))]
    [InlineData("""{"amount":3000000000}""", typeof(OverflowException))]
    public void WhatCannotConvertEndsTheReading(string json, Type error)
    {
        Assert.IsType(error, Record.Exception(() => JsonToData.Deserealize<LimitedInventoryStackData>(JSONUtil.ParseJsonText(json))));
        Assert.IsType(error, Record.Exception(() => JsonToData.DeserealizeText<LimitedInventoryStackData>(json)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"id":"x" """)]
    [InlineData("""{"id":"x"}}""")]
    public void DamagedTextGivesNoRecord(string json) =>
        Assert.ThrowsAny<JsonException>(() => JsonToData.DeserealizeText<InventoryStackData>(json));

    private static T ReadBothWays<T>(string json)
        where T : class
    {
        var record = JsonToData.Deserealize<T>(JSONUtil.ParseJsonText(json));
        RecordComparer.AssertEqual(record, JsonToData.DeserealizeText<T>(json));
        return record;
    }
}
