namespace SableFen.Protocol;

/// <summary>An object that writes itself into a tagged record and reads itself back.</summary>
public abstract class FBEncodeable
{
    public abstract void encodeTo(FBEncode en);

    public abstract void decodeFrom(FBDecode de);

    public byte[] toByteArray(int buffer = FBEncode.BUFFER_SIZE)
    {
        var en = new FBEncode(buffer);
        encodeTo(en);
        return en.toByteArray();
    }

    /// <summary>Fills the object from a whole record; a damaged record leaves it untouched and gives none.</summary>
    public static T? decodeFrom<T>(byte[]? bin, T returnObj)
        where T : FBEncodeable
    {
        var de = new FBDecode();
        if (!de.decode(bin))
            return null;
        returnObj.decodeFrom(de);
        return returnObj;
    }
}
