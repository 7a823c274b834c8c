namespace Brindlecourt.Tests;

public sealed class LocalDataSerializerTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("encrypted");

    private string File1 => Path.Combine(_folder.FullName, "1");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_document_comes_back_and_no_two_files_of_it_are_equal()
    {
        string[] words = ["いらっしゃいませ", "", "<b>&</b>"];
        var second = Path.Combine(_folder.FullName, "new folder", "2");
        Assert.Equal(FileSaveResult.Success, LocalDataSerializer.SaveAsEncryptedJson(words, File1));
        Assert.Equal(FileSaveResult.Success, LocalDataSerializer.SaveAsEncryptedJson(words, second));

        Assert.Equal(words, LocalDataSerializer.LoadEncryptedJson<string[]>(File1));
        Assert.Equal(words, LocalDataSerializer.LoadEncryptedJson<string[]>(File.ReadAllBytes(second)));
        Assert.NotEqual(File.ReadAllBytes(File1), File.ReadAllBytes(second));
    }

    [Theory]
    [InlineData(0, 0)]      // salt
    [InlineData(16, 0)]     // vector
    [InlineData(-1, 0)]     // last block
    [InlineData(null, 16)]  // last block missing
    [InlineData(null, 7)]
    [InlineData(null, 1000)]
    public void Damage_is_an_error(int? flipped, int missing)
    {
        LocalDataSerializer.SaveAsEncryptedJson(Enumerable.Range(0, 200), File1);
        var bytes = File.ReadAllBytes(File1);
        if (flipped is { } i)
        {
            bytes[i < 0 ? bytes.Length + i : i] ^= 0x10;
        }

        bytes = bytes[..Math.Max(0, bytes.Length - missing)];
        Assert.ThrowsAny<InvalidDataException>(() => LocalDataSerializer.LoadEncryptedJson<int[]>(bytes));
    }

    [Fact]
    public void What_is_not_there_or_of_another_kind_reads_as_nothing()
    {
        Assert.Null(LocalDataSerializer.LoadEncryptedJson<int[]>(File1));
        LocalDataSerializer.SaveAsEncryptedJson("text", File1);
        Assert.Null(LocalDataSerializer.LoadEncryptedJson<int[]>(File1));
    }

    [Fact]
    public void Nothing_to_write_leaves_the_old_file()
    {
        LocalDataSerializer.SaveAsEncryptedJson("old", File1);
        Assert.Equal(FileSaveResult.FailToSerialize, LocalDataSerializer.SaveAsEncryptedJson<string>(null, File1));
        Assert.Equal("old", LocalDataSerializer.LoadEncryptedJson<string>(File1));
    }
}
