namespace SableFen.Protocol;

/// <summary>The type byte in front of every entry of a tagged record.</summary>
public static class FBType
{
    public const int FBTYPE_BOOLEAN_TRUE = 0;
    public const int FBTYPE_BOOLEAN_FALSE = 1;
    public const int FBTYPE_UINT32 = 2;
    public const int FBTYPE_SINT32 = 3;
    public const int FBTYPE_UINT64 = 4;
    public const int FBTYPE_SINT64 = 5;
    public const int FBTYPE_FLOAT = 6;
    public const int FBTYPE_DOUBLE = 7;
    public const int FBTYPE_STRING_UTF8 = 8;
    public const int FBTYPE_BINARY = 9;
    public const int FBTYPE_ARRAY_SHORT = 10;
    public const int FBTYPE_ARRAY_INT = 11;
    public const int FBTYPE_ARRAY_LONG = 12;
    public const int FBTYPE_ARRAY_FLOAT = 13;
    public const int FBTYPE_ARRAY_DOUBLE = 14;
    public const int FBTYPE_ARRAY_STRING_UTF8 = 15;
    public const int FBTYPE_ARRAY_BINARY = 16;
    public const int FBTYPE_OBJECT_START = 17;
    public const int FBTYPE_OBJECT_END = 18;
    public const int FBTYPE_ARRAY_OBJECT = 19;

    /// <summary>Seconds taken off a Unix time before it is written: recent times stay short.</summary>
    public const long FBTYPE_SHIFT_TIME = 1388541600;
}
