namespace Brindlecourt.Tests;

public class ListExtensionTests
{
    [Theory]
    [InlineData(5, true, "5 7 5")]
    [InlineData(7, true, "5 7")]
    [InlineData(5, false, "5 7")]
    [InlineData(6, false, "5 7 6")]
    public void Only_the_first_element_may_be_appended_again(int added, bool isFirstPermit, string expected)
    {
        List<int> list = [5, 7];
        list.AddToNotDuplicate(added, isFirstPermit);
        Assert.Equal(expected, string.Join(' ', list));
    }

    [Fact]
    public void Of_equal_elements_the_first_leaves()
    {
        List<string> list = ["a", "b", "a"];
        Assert.Equal("a", list.GetAndRemove(2));
        Assert.Equal(["b", "a"], list);
        Assert.Equal("a", list.Pop());
        Assert.Equal(["b"], list);
    }

    [Fact]
    public void Picks_and_shuffles_reach_every_element_and_lose_none()
    {
        Chance.Seed(1);
        var picked = Enumerable.Range(0, 100).Select(_ => new List<int> { 1, 2, 3 }.GetAtRandom()).ToHashSet();
        var first = Enumerable.Range(0, 100).Select(_ => new List<int> { 1, 2, 3 }.Shuffle()[0]).ToHashSet();
        Assert.Equal((3, 3), (picked.Count, first.Count));

        List<int> rest = [1, 2, 3];
        Assert.Equal([1, 2, 3], new[] { rest.GetAndRemoveAtRandom(), rest.GetAndRemoveAtRandom(), rest.GetAndRemoveAtRandom() }.Order());
        Assert.Empty(rest.Shuffle());
    }
}
