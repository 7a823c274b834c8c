using System.Text.Json;
using R3;

namespace Brindlecourt.Tests;

public class JsonResolverTests
{
    [Theory]
    [InlineData("""{}""", """{"key":"","value_int":0,"value_string":null}""")]
    [InlineData("""{"value_string":"a","value_int":5,"key":"k"}""", """{"key":"k","value_int":5,"value_string":"a"}""")]
    [InlineData("""{"key":"k","unknown":{"key":["x",{}]},"Key":"y"}""", """{"key":"k","value_int":0,"value_string":null}""")]
    [InlineData("""{"key":"first","key":"last"}""", """{"key":"last","value_int":0,"value_string":null}""")]
    [InlineData("""{"key":null}""", """{"key":null,"value_int":0,"value_string":null}""")]
    [InlineData("null", "null")]
    public void A_row_has_all_its_keys_in_their_order(string read, string written) =>
        Assert.Equal(written, Write(JsonSerializer.Deserialize<ConstMasterInfo>(read, JsonResolver.Options)));

    [Theory]
    [InlineData("""{"value_int":"5"}""")]
    [InlineData("""{"value_int":null}""")]
    [InlineData("""{"value_int":2147483648}""")]
    [InlineData("""{"value_string":5}""")]
    [InlineData("""[]""")]
    public void A_value_of_another_kind_is_an_error(string json) =>
        Assert.Throws<JsonException>(() => JsonSerializer.Deserialize<ConstMasterInfo>(json, JsonResolver.Options));

    [Fact]
    public void Only_the_timing_of_tutorials_is_written_by_name()
    {
        var byName = JsonSerializer.Deserialize<TutorialMasterInfo>("""{"timing_flag":"AfterPuzzle"}""", JsonResolver.Options)!;
        var byNumber = JsonSerializer.Deserialize<TutorialMasterInfo>("""{"timing_flag":2}""", JsonResolver.Options)!;
        Assert.Equal(TutorialMasterInfo.TimingFlag.AfterPuzzle, byName.Timing);
        Assert.Equal(byName.Timing, byNumber.Timing);
        Assert.Contains("""
            "timing_flag":"AfterPuzzle"
            """, Write(byNumber));
        Assert.Contains("""
            "goal_type_flag":3
            """, Write(new RankingEventMasterInfo { GoalType = RankingEventGoalType.PieceRed }));
    }

    [Fact]
    public void An_observable_value_is_written_as_the_value()
    {
        Assert.Equal("7", Write(new ReactiveProperty<int>(7)));
        Assert.Equal("a", JsonSerializer.Deserialize<ReactiveProperty<string>>("\"a\"", JsonResolver.Options)!.Value);
    }

    private static string Write<T>(T value) => JsonSerializer.Serialize(value, JsonResolver.Options);
}
