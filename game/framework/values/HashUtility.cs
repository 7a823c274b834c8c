using System.Security.Cryptography;
using System.Text;

namespace Brindlecourt;

public static class HashUtility
{
    /// <summary>32 upper-case digits that stand for a text, fit for a file name.</summary>
    public static string CalcMd5(string source) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(source)));
}
