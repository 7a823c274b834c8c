namespace Brindlecourt.Tests;

public class EnumUtilityTests
{
    private enum Fruit
    {
        Apple,
        Pear,
        None = -1,
    }

    private enum Tree
    {
        Oak,
        Pear,
    }

    [Fact]
    public void Members_come_in_the_order_of_their_values() =>
        Assert.Equal([Fruit.None, Fruit.Apple, Fruit.Pear], EnumUtility.GetAllInList<Fruit>());

    [Theory]
    [InlineData("Pear", true)]
    [InlineData("pear", false)]
    [InlineData("1", false)]
    public void A_key_is_a_member_by_its_exact_name(string key, bool isKnown) =>
        Assert.Equal(isKnown, EnumUtility.ContainsKey<Fruit>(key));

    [Fact]
    public void Members_convert_by_name()
    {
        Assert.True(EnumUtility.ConvertIfNeeded(Fruit.Pear, out Tree pear));
        Assert.Equal(Tree.Pear, pear);
        Assert.False(EnumUtility.ConvertIfNeeded(Fruit.Apple, out Tree none));
        Assert.Equal(Tree.Oak, none);
        Assert.False(EnumUtility.ConvertIfNeeded((Fruit)1000, out none));
    }
}
