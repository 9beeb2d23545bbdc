namespace SableFen.Game.Core;

/// <summary>The languages in which the system's permissions are explained.</summary>
public enum PermissionLanguage
{
    English,
    German,
    Russian,
    French,
    Italian,
    Japan,
    TChinese,
    SChinese,
    Spanish,
    Thai,
    Korean,
    Vietnam,
    Brazil,
    Turkish,
    Indonesia,
}
